/*
 * Shows a checkbox and the sentence the user agrees to, with links to the terms of use and the
 * privacy policy. The parent owns the state: it passes `checked` in and hears of taps through
 * onToggle. Frame and checkbox both toggle, while the links have handlers of their own. The
 * sentence comes in four translated parts, which are laid out side by side and read out as one by
 * the checkbox.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';
import { config } from '@/account/config';
import { strings } from '@/i18n/strings';
import { openPrivacyPolicy } from '@/navigation/actions/openPrivacyPolicy';
import { navigationService } from '@/navigation/navigationService';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { TapArea } from '@/ui/TapArea';
import { Text } from '@/ui/text/Text';

interface AuthTermsAgreementProps {
  checked: boolean;
  /**
   * Keeps both the frame and the checkbox from toggling; the links can still be opened.
   */
  disabled?: boolean;
  onToggle: () => void;
}

/**
 * The address is read from the config at the tap, not when the module loads.
 */
const openTerms = () => void navigationService.openURL(config.links.terms_of_use);

/** A checkbox, beside it the sentence with links to what the user agrees to. */
export function AuthTermsAgreement({ checked, disabled = false, onToggle }: AuthTermsAgreementProps) {
  const { colors } = themeProvider;
  const accent = colors.primaryButton.background;
  // Shared by border and icon, so both change together when the box is ticked.
  const color = checked ? accent : colors.primary.content;
  const { i_agree_to_the, terms_of_use, and_conjunction, privacy_policy } = strings.user_profile;
  // In the order in which the parts are shown. The label trims each one and joins them with single
  // spaces, so a part such as ' and ' doesn't lead to double ones.
  const sentence = [i_agree_to_the, terms_of_use, and_conjunction, privacy_policy];
  // The digits added to the accent are its opacity in hex: 15 is 21 of 255, about 8 %. The accent
  // therefore has to be written as # and six digits, or the tint is no valid colour.
  return (
    <TapArea
      onPress={disabled ? undefined : onToggle}
      style={[styles.frame, { borderColor: color }, checked && { backgroundColor: `${accent}15` }]}
    >
      <Pressable
        accessibilityRole="checkbox"
        accessibilityLabel={sentence.map((part) => part.trim()).join(' ')}
        aria-checked={checked}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={onToggle}
        style={styles.toggle}
      >
        <FontAwesome name={checked ? 'check-circle' : 'circle-o'} size={scale(18)} color={color} />
      </Pressable>
      <View style={styles.sentence}>
        <Words>{i_agree_to_the}</Words>
        <Link onPress={openTerms}>{terms_of_use}</Link>
        <Words>{and_conjunction}</Words>
        <Link onPress={openPrivacyPolicy}>{privacy_policy}</Link>
      </View>
    </TapArea>
  );
}

/** The checkbox says them too. */
const Words = ({ children }: { children: string }) => (
  <Text aria-hidden primary medium fontWeight={500} style={styles.part}>
    {children.trim()}
  </Text>
);

/** A part of its own, as a link within a text is no larger than its letters: a near miss would tick the box. */
const Link = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="link"
    onPress={onPress}
    hitSlop={verticalScale(4)}
    style={[styles.part, styles.link]}
  >
    <Text primary medium fontWeight={500} style={styles.underlined}>
      {children}
    </Text>
  </Pressable>
);

/**
 * The left padding belongs to `toggle` and not to the frame, and `toggle` stretches to the full
 * height, so a tap beside the icon still hits the checkbox. With flexShrink the sentence wraps
 * instead of running out of the frame.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    marginVertical: verticalScale(8),
    paddingVertical: verticalScale(2),
    paddingRight: scale(14),
    borderWidth: 1.5,
    borderRadius: 20,
  },
  toggle: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: scale(14), paddingRight: scale(8) },
  sentence: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', flexShrink: 1 },
  /** Half a space at each side, so that all lines begin alike. */
  part: { paddingHorizontal: scale(2) },
  link: { paddingVertical: verticalScale(9) },
  underlined: { textDecorationLine: 'underline' },
});
