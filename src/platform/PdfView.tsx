import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';

const fadeInMs = 250;

/** Shows the document behind a web address; fades in once it has been read. */
export function PdfView({ resource }: { resource: string }) {
  const [opacity] = useState(() => new Animated.Value(0));
  const fadeIn = () =>
    Animated.timing(opacity, { toValue: 1, duration: fadeInMs, useNativeDriver: true }).start();
  return (
    <Animated.View style={[styles.fill, { opacity }]}>
      <WebView source={{ uri: resource }} onLoad={fadeIn} style={styles.fill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
