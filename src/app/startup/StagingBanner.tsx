import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EnvironmentId } from '@/account/environments';
import type { RootState } from '@/app/state/RootState';

export function StagingBanner() {
  const environment = useSelector((state: RootState) => state.app.serviceURLs.name);
  if (environment !== EnvironmentId.Staging) return null;
  return (
    <View style={styles.strip}>
      <Text allowFontScaling={false} style={styles.text}>
        USING STAGING ENVIRONMENT
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: '100%', backgroundColor: '#f0ad4e' },
  text: { textAlign: 'center', fontWeight: 'bold', color: '#000000', fontSize: 12 },
});
