import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { keyValue } from '@/platform/keyValue';
import { nativeModules } from '@/platform/nativeModules';
import { quit } from '@/platform/quit';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/PlainButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { SolidButton } from '@/ui/SolidButton';
import { Text } from '@/ui/Text';

const acceptedKey = 'accepted_terms_of_use_china';

/** Builds for China ask for agreement before anything else starts. */
export function ChinaPolicyWrapper({ children }: { children: ReactNode }) {
  return nativeModules.AppInfo.info.isChinaTarget ? (
    <ForceChinaPolicyWrapper>{children}</ForceChinaPolicyWrapper>
  ) : (
    children
  );
}

export function ForceChinaPolicyWrapper({ children }: { children: ReactNode }) {
  const [isAccepted, setIsAccepted] = useState(false);
  const [isDialogVisible, setIsDialogVisible] = useState(true);

  // Reading one of the documents hides the dialog; it is back when the screen is.
  useFocusEffect(
    useCallback(() => {
      setIsDialogVisible(true);
      keyValue.get(acceptedKey).then(
        (stored) => stored === 'true' && setIsAccepted(true),
        () => {},
      );
    }, []),
  );

  const read = (url: string | undefined) => {
    setIsDialogVisible(false);
    void navigationService.openURL(url);
  };
  const agree = () =>
    keyValue.set(acceptedKey, 'true').then(
      () => setIsAccepted(true),
      () => {},
    );

  if (isAccepted) return children;
  const { privacyPolicyURL, chinese } = themeProvider.options;
  return (
    <Modal visible={isDialogVisible} animationType="fade">
      <OuterWrapper style={styles.page}>
        <Text primary large bold center>
          {strings.common.terms_of_use_link}
        </Text>
        <Text primary center>
          {strings.help.china_privacy_policy_dialog_message}
        </Text>
        <SolidButton onPress={() => read(privacyPolicyURL)}>
          {strings.buttons.view_privacy_policy}
        </SolidButton>
        <SolidButton onPress={() => read(chinese?.termsAndConditionsURL)}>
          {strings.buttons.view_end_user_agreement}
        </SolidButton>
        <SolidButton onPress={() => void agree()}>{strings.buttons.agree}</SolidButton>
        <PlainButton onPress={quit} textStyle={styles.refuse}>
          {strings.buttons.refuse}
        </PlainButton>
      </OuterWrapper>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', padding: 32, gap: 16 },
  refuse: { color: 'red' },
});
