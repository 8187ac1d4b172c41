/*
 * Fills the page with a centred request to sign in and a button for it. An item given as
 * `colorToSave` is passed on to openSignIn, so that the sign-in knows which colour it was about;
 * without one, as on the page of folders, openSignIn gets undefined.
 */
import { StyleSheet } from 'react-native';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { openSignIn } from '@/navigation/signInOffer';
import { scale, verticalScale } from '@/theme/scaling';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';

export const AccountRequired = ({ colorToSave }: { colorToSave?: PaletteItem }) => (
  <OuterWrapper style={styles.page}>
    <Text primary large center>
      {strings.user_profile.create_account_to_save}
    </Text>
    <SolidButton onPress={() => openSignIn(colorToSave)}>
      {strings.user_profile.log_in_or_create_account}
    </SolidButton>
  </OuterWrapper>
);

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(16),
    paddingHorizontal: scale(24),
  },
});
