/*
 * Draws the line under a shared picture that tells which app made it. The name comes from the
 * edition or the active package, and the Mirvo edition prints its disclaimers below instead of
 * adding a trademark sign.
 */
import { StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { DisclaimerTexts } from '@/components/compare/disclaimers/DisclaimerTexts';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

/** Names the app under a picture that the user shares. */
export function ShareAsImageFooter() {
  const packageTheme = useCurrentUser().active_subscription?.theme;
  // Pelmont has a fixed name that no package can replace. Elsewhere the package's name goes first,
  // and `||` lets an empty one fall back to the edition's as well.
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
      {themeManager.isMirvo && <PrintedDisclaimers />}
    </View>
  );
}

/**
 * Empty paragraphs are dropped before drawing. Headers and paragraphs serve as their own keys, so
 * headers must differ from each other, as must the paragraphs under one header.
 */
const PrintedDisclaimers = () => (
  <View style={styles.disclaimers}>
    {DisclaimerTexts.map(({ header, text }) => (
      <View key={header}>
        <Text primary bold center textSize={7} style={styles.header}>
          {header}
        </Text>
        {text.filter(Boolean).map((paragraph) => (
          <Text key={paragraph} primary center textSize={5}>
            {paragraph}
          </Text>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  footer: { width: '100%', padding: 8, alignItems: 'center' },
  disclaimers: { width: '90%' },
  header: { marginTop: 10 },
});
