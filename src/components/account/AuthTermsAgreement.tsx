import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet } from 'react-native';
import { config } from '@/account/config';
import { strings } from '@/i18n/strings';
import { openPrivacyPolicy } from '@/navigation/actions/openPrivacyPolicy';
import { navigationService } from '@/navigation/navigationService';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface AuthTermsAgreementProps {
  checked: boolean;
  disabled?: boolean;
  onToggle: () => void;
}

const openTerms = () => void navigationService.openURL(config.links.terms_of_use);

/** A checkbox whose sentence links to what the user agrees to. */
export function AuthTermsAgreement({ checked, disabled = false, onToggle }: AuthTermsAgreementProps) {
  const { colors, textSizes } = themeProvider;
  const accent = colors.primaryButton.background;
  const color = checked ? accent : colors.primary.content;
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onToggle}
      style={[styles.toggle, { borderColor: color }, checked && { backgroundColor: `${accent}15` }]}
    >
      <FontAwesome aria-hidden name={checked ? 'check-circle' : 'circle-o'} size={scale(18)} color={color} />
      <Text color={color} textSize={textSizes.small} fontWeight={500} style={styles.sentence}>
        {strings.user_profile.i_agree_to_the}
        <Text accessibilityRole="link" onPress={openTerms} style={styles.link}>
          {strings.user_profile.terms_of_use}
        </Text>
        {strings.user_profile.and_conjunction}
        <Text accessibilityRole="link" onPress={openPrivacyPolicy} style={styles.link}>
          {strings.user_profile.privacy_policy}
        </Text>
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: scale(8),
    marginVertical: verticalScale(8),
    paddingVertical: verticalScale(10),
    paddingHorizontal: scale(14),
    borderWidth: 1.5,
    borderRadius: 20,
  },
  sentence: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
});
