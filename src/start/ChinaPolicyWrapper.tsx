/*
 * Holds back the app in builds marked as China target until the user has agreed to the terms. The
 * answer is kept under one key in the lasting choices, and `useAgreement` ties reading and writing
 * it to the view. While the answer is not known nothing shows; then come either the children or a
 * page with both documents, a button to agree and one to quit.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { config } from '@/account/config';
import { lastingChoices } from '@/app/storage/lastingChoices';
import { strings } from '@/i18n/strings';
import { openPrivacyPolicy } from '@/navigation/actions/openPrivacyPolicy';
import { navigationService } from '@/navigation/navigationService';
import { nativeModules } from '@/platform/nativeModules';
import { quit } from '@/platform/quit';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { SecondarySolidButton } from '@/ui/buttons/SecondarySolidButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { useAgreement } from './useAgreement';

/**
 * Agreements already given are stored under this name; with another one those users would be asked
 * again.
 */
const acceptedKey = 'accepted_terms_of_use_china';

/**
 * Anything but the exact text 'true' counts as not agreed, a missing entry included.
 */
const hasAgreed = async () => (await lastingChoices.get(acceptedKey)) === 'true';
const agreeForGood = () => lastingChoices.set(acceptedKey, 'true');

/**
 * An edition's own address goes first; the configured one serves when the edition has no Chinese
 * options or no address among them.
 */
const openUserAgreement = () =>
  void navigationService.openURL(
    themeProvider.options.chinese?.termsAndConditionsURL ?? config.links.terms_of_use,
  );

/**
 * Turns each run of whitespace that holds a line break into one blank line: 'A \n B\n\n\nC'
 * becomes 'A\n\nB\n\nC'. Spaces within a line stay.
 */
const evenlySpaced = (text: string) => text.trim().replaceAll(/\s*\n\s*/g, '\n\n');

/** Builds for China ask for agreement before anything else starts. */
export const ChinaPolicyWrapper = ({ children }: { children: ReactNode }) =>
  nativeModules.AppInfo.info.isChinaTarget ? (
    <ForceChinaPolicyWrapper>{children}</ForceChinaPolicyWrapper>
  ) : (
    children
  );

/**
 * Asks whatever the build's target is; the wrapper above makes that choice. With the hook in here,
 * other builds don't look up the stored answer.
 */
export function ForceChinaPolicyWrapper({ children }: { children: ReactNode }) {
  const [isAgreed, agree] = useAgreement(hasAgreed, agreeForGood);
  // Undefined means not known yet: showing the page now would flash it at users who have agreed
  // before.
  if (isAgreed === undefined) return null;
  if (isAgreed) return children;
  return (
    <OuterWrapper role="dialog" style={styles.page}>
      <Text primary huge bold center>
        {strings.common.terms_of_use_link}
      </Text>
      <Text primary large center style={styles.message}>
        {evenlySpaced(strings.help.china_privacy_policy_dialog_message)}
      </Text>
      <SecondarySolidButton onPress={openPrivacyPolicy}>
        {strings.buttons.view_privacy_policy}
      </SecondarySolidButton>
      <SecondarySolidButton onPress={openUserAgreement}>
        {strings.buttons.view_end_user_agreement}
      </SecondarySolidButton>
      <SolidButton onPress={agree}>{strings.buttons.agree}</SolidButton>
      <PlainButton onPress={quit} size={themeProvider.textSizes.medium} textStyle={styles.refuse}>
        {strings.buttons.refuse}
      </PlainButton>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', paddingHorizontal: scale(32), gap: verticalScale(14) },
  message: { marginBottom: verticalScale(14) },
  refuse: { color: brantixColorDefs.red, fontWeight: 'bold' },
});
