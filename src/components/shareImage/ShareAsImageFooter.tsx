import { StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

/** Names the app under a picture that the user shares. */
export function ShareAsImageFooter() {
  const packageTheme = useCurrentUser().active_subscription?.theme;
  const appName = themeManager.isPelmont ? 'Tolvane+' : packageTheme?.app_name || themeProvider.name;
  return (
    <View style={styles.footer}>
      <Text primary textSize={12}>
        {strings.common.created_using}
      </Text>
      <Text primary bold textSize={14}>
        {appName}
        {!themeManager.isMirvo && (
          <Text primary textSize={8}>
            ™
          </Text>
        )}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ footer: { width: '100%', padding: 8, alignItems: 'center' } });
