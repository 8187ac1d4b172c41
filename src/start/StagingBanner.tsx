/*
 * Shows a warning strip while the store's service environment is staging, and takes no room
 * otherwise.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EnvironmentId } from '@/account/serviceEnvironments';
import { useRootState } from '@/app/hooks/useRootState';
import { Text } from '@/ui/text/Text';

/** Above every screen, so that nobody takes test data for real. */
export function StagingBanner() {
  const environment = useRootState(({ app }) => app.serviceURLs.name);
  // Becomes the strip's top padding, which keeps the text clear of the status bar or notch; it
  // needs a `SafeAreaProvider` above.
  const { top } = useSafeAreaInsets();
  if (environment !== EnvironmentId.Staging) return null;
  return (
    <View style={[styles.strip, { paddingTop: top }]}>
      <Text bold center color="#000000" textSize={12}>
        USING STAGING ENVIRONMENT
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ strip: { width: '100%', backgroundColor: '#f0ad4e' } });
