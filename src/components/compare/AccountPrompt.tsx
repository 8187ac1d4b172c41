/*
 * Fills the page with a centered text and a button that opens the sign-in. The press handler is
 * wrapped so that openSignIn doesn't get the press event as its argument. Text and button share
 * one style and so have equal widths.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { openSignIn } from '@/navigation/signInOffer';
import { verticalScale } from '@/theme/scaling';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';

/** Stands in place of the comparison for users without an account of their own. */
export const AccountPrompt = () => (
  <View style={styles.prompt}>
    <Text primary huge center style={styles.part}>
      {strings.user_profile.create_account_to_inspect}
    </Text>
    <SolidButton onPress={() => openSignIn()} style={styles.part}>
      {strings.user_profile.log_in_or_create_account}
    </SolidButton>
  </View>
);

const styles = StyleSheet.create({
  prompt: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: verticalScale(18) },
  part: { width: '65%' },
});
