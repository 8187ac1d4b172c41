/*
 * Shows a document in one of two ways: on iOS in a web view that starts transparent and fades in
 * on load, elsewhere by handing the address to `links.open` and rendering nothing.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { hasNativeDriver } from '../browser/hasNativeDriver';
import { host } from '../host';
import { links } from '../links';
import type { PdfViewProps } from './types';

const fadeInMs = 250;

/** The web view of iOS shows documents itself; that of Android can't, and the phone's own viewer takes over. */
export const PdfView = (props: PdfViewProps) =>
  host.os === 'ios' ? <DocumentView {...props} /> : <OutsideView {...props} />;

function DocumentView({ resource }: PdfViewProps) {
  // The initialiser runs once, so later renders keep the same value and the fade isn't lost.
  const [opacity] = useState(() => new Animated.Value(0));
  const fadeIn = () =>
    Animated.timing(opacity, { toValue: 1, duration: fadeInMs, useNativeDriver: hasNativeDriver }).start();
  return (
    <Animated.View style={[styles.fill, { opacity }]}>
      <WebView source={{ uri: resource }} onLoad={fadeIn} style={styles.fill} />
    </Animated.View>
  );
}

function OutsideView({ resource, onShownOutside }: PdfViewProps) {
  // Reaches the newest callback without being a dependency, so a new function from the parent
  // doesn't open the document again.
  const leave = useEffectEvent(onShownOutside);
  useEffect(() => {
    const onOpened = () => leave();
    // Success and failure both end in the callback, so the caller isn't left waiting.
    links.open(resource).then(onOpened, onOpened);
  }, [resource]);
  return null;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
