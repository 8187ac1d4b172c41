/*
 * Renders the page that asks for agreement to the terms: logo, title, message, a checkbox and a
 * way to refuse in a scroll view, with the agree button in a bar after it. The tick is the page's
 * own state and merely unlocks the button; what agreeing and refusing lead to is left to the
 * caller's callbacks.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AuthTermsAgreement } from '@/components/account/AuthTermsAgreement';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { BannerLogo } from '@/ui/BannerLogo';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';

interface TermsAgreementModalProps {
  /**
   * Called only while the box is ticked, since the button is disabled otherwise.
   */
  onAgree: () => void;
  /**
   * Needs no tick: refusing is possible at once.
   */
  onRefuse: () => void;
}

export function TermsAgreementModal({ onAgree, onRefuse }: TermsAgreementModalProps) {
  // Starts unticked on each mount, and the caller hears nothing of a tick until the button is
  // pressed.
  const [isTicked, setIsTicked] = useState(false);
  return (
    <OuterWrapper>
      <ScrollView contentContainerStyle={styles.page}>
        <BannerLogo useDefaultThemeLogo useAlt style={styles.logo} />
        <Text primary huge bold center>
          {strings.termsAgreement.dialog_title}
        </Text>
        <Text primary large center>
          {strings.termsAgreement.dialog_message}
        </Text>
        <AuthTermsAgreement checked={isTicked} onToggle={() => setIsTicked(!isTicked)} />
        <PlainButton
          onPress={onRefuse}
          size={themeProvider.textSizes.medium}
          textStyle={{ color: themeProvider.colors.primary.content }}
          style={styles.refuse}
        >
          {strings.buttons.refuse}
        </PlainButton>
      </ScrollView>
      <FloatingActionBar
        noTabBar
        buttons={[{ label: strings.buttons.agree, onPress: onAgree, disabled: !isTicked }]}
      />
    </OuterWrapper>
  );
}

/**
 * The large bottom padding lets the refuse button, last in the scroll view, be scrolled clear of
 * the action bar.
 */
const styles = StyleSheet.create({
  page: {
    paddingHorizontal: scale(24),
    paddingTop: verticalScale(64),
    paddingBottom: verticalScale(120),
    gap: verticalScale(16),
  },
  logo: { alignSelf: 'center', width: '70%', height: verticalScale(90) },
  refuse: { alignSelf: 'center' },
});
