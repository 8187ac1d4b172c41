import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { config } from '@/account/config';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { BannerLogo } from '@/ui/BannerLogo';
import { FloatingActionBar } from '@/ui/FloatingActionBar';
import { PlainButton } from '@/ui/PlainButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/Text';

interface TermsAgreementModalProps {
  onAgree: () => void;
  onRefuse: () => void;
}

export function TermsAgreementModal({ onAgree, onRefuse }: TermsAgreementModalProps) {
  const [isTicked, setIsTicked] = useState(false);
  const { primary, primaryButton } = themeProvider.colors;
  const color = isTicked ? primaryButton.background : primary.content;
  const openTerms = () => void navigationService.openURL(config.links.terms_of_use);
  const openPrivacy = () =>
    void navigationService.openURL(themeProvider.options.privacyPolicyURL ?? config.links.privacy_policy);

  return (
    <OuterWrapper>
      <ScrollView contentContainerStyle={styles.page}>
        <BannerLogo useDefaultThemeLogo useAlt style={styles.logo} />
        <Text primary large bold center>
          {strings.termsAgreement.dialog_title}
        </Text>
        <Text primary center>
          {strings.termsAgreement.dialog_message}
        </Text>
        <Pressable
          accessibilityRole="checkbox"
          aria-checked={isTicked}
          onPress={() => setIsTicked(!isTicked)}
          style={[styles.toggle, { borderColor: color }]}
        >
          <Ionicons name={isTicked ? 'checkmark-circle' : 'ellipse-outline'} size={24} color={color} />
          <Text style={[styles.sentence, { color }]}>
            {strings.user_profile.i_agree_to_the}
            <Text style={styles.link} onPress={openTerms}>
              {strings.user_profile.terms_of_use}
            </Text>
            {strings.user_profile.and_conjunction}
            <Text style={styles.link} onPress={openPrivacy}>
              {strings.user_profile.privacy_policy}
            </Text>
          </Text>
        </Pressable>
        <PlainButton onPress={onRefuse} style={styles.refuse}>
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

const styles = StyleSheet.create({
  page: {
    paddingHorizontal: scale(24),
    paddingTop: verticalScale(48),
    paddingBottom: verticalScale(120),
    gap: verticalScale(16),
  },
  logo: { alignSelf: 'center', width: '70%', height: verticalScale(90) },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    borderWidth: 1,
    borderRadius: 16,
    padding: scale(14),
  },
  sentence: { flex: 1 },
  link: { textDecorationLine: 'underline' },
  refuse: { opacity: 0.6, alignSelf: 'center' },
});
