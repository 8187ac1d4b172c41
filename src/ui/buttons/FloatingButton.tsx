/*
 * Draws the buttons of a floating bar in two shapes, a pill with a label and a round one with only
 * an icon. Both take their colours from the same rule: a filled button has textColor on color, a
 * secondary one has color on the page background with a ring of the same colour. The pill adds an
 * outlined look and a label size that it shares with its neighbours.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '../ActivityIndicator';
import { FittedText } from '../text/FittedText';
import type { SharedTextSize } from '../text/useSharedTextSize';
import { RawButton } from './RawButton';

export interface FloatingButtonProps {
  label?: string;
  onPress?: () => void;
  icon?: ComponentProps<typeof FontAwesome>['name'];
  color?: string;
  textColor?: string;
  loading?: boolean;
  disabled?: boolean;
  secondary?: boolean;
  outline?: boolean;
  /** "icon": a circle without a label. */
  variant?: 'normal' | 'icon';
  style?: StyleProp<ViewStyle>;
  labelSize?: SharedTextSize;
}

/** A button of the floating action bar. */
export const FloatingButton = ({ variant = 'normal', ...props }: FloatingButtonProps) =>
  variant === 'icon' ? <CircleButton {...props} /> : <PillButton {...props} />;

function PillButton({
  label,
  onPress,
  icon,
  color = themeProvider.colors.primaryButton.background,
  textColor = themeProvider.colors.primaryButton.content,
  loading = false,
  disabled = false,
  secondary = false,
  outline = false,
  style,
  labelSize,
}: FloatingButtonProps) {
  const { primary, primaryButton } = themeProvider.colors;
  // Outline goes before secondary, here and in the style below: a button with both gets the
  // primary content colour and a transparent background.
  const secondaryContent = secondary ? color : textColor;
  const contentColor = outline ? primary.content : secondaryContent;
  const outlined: ViewStyle = {
    backgroundColor: 'transparent',
    borderWidth: 1,
    borderColor: primaryButton.background,
  };
  // The caller's style comes last and can override the rest, even the opacity of a disabled
  // button. The bar uses it to give its buttons equal shares of a row.
  return (
    <RawButton
      onPress={onPress}
      disabled={disabled}
      loading={loading}
      textColor={contentColor}
      style={[
        styles.pill,
        { borderRadius: themeManager.buttonRadius },
        outline ? outlined : fill(color, secondary),
        disabled && styles.disabled,
        style,
      ]}
    >
      <View style={styles.content}>
        {icon && <FontAwesome name={icon} size={scale(18)} color={contentColor} />}
        {label && <Label text={label} color={contentColor} shared={labelSize} />}
      </View>
    </RawButton>
  );
}

/**
 * The text may take two lines if it has a space to break at, otherwise one. The shared size caps
 * the font, and shrinkTo receives the size that this label arrives at. The shared texts serve as
 * the React key, so when they change, the label is mounted anew and fitted afresh.
 */
interface LabelProps {
  text: string;
  color: string;
  shared?: SharedTextSize;
}

/** Buttons that share a row leave little room for the long words of some languages: they shrink, unbroken. */
const Label = ({ text, color, shared }: LabelProps) => (
  <View style={styles.label}>
    <FittedText
      key={shared?.texts}
      balance={false}
      maxLines={text.includes(' ') ? 2 : 1}
      initialFontSize={themeProvider.textSizes.large}
      maxFontSize={shared?.size}
      onFontSize={shared?.shrinkTo}
      minFontSize={themeProvider.textSizes.mini}
      style={[styles.text, { color }]}
    >
      {text}
    </FittedText>
  </View>
);

/**
 * Has no room for a text, so the label only names the button for screen readers. While loading,
 * the indicator takes the place of the icon; the pill leaves that to RawButton.
 */
function CircleButton({
  label,
  onPress,
  icon = 'circle',
  color = themeProvider.colors.primaryButton.background,
  textColor = themeProvider.colors.primaryButton.content,
  loading = false,
  disabled = false,
  secondary = false,
}: FloatingButtonProps) {
  const contentColor = secondary ? color : textColor;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      disabled={disabled}
      style={[styles.circle, fill(color, secondary), disabled && styles.disabled]}
    >
      {loading ? (
        <ActivityIndicator size="small" color={contentColor} />
      ) : (
        <FontAwesome name={icon} size={scale(18)} color={contentColor} />
      )}
    </TouchableOpacity>
  );
}

/**
 * With a red color, a secondary button is a red ring of 1.5 on the page background, any other a
 * red area without a border.
 */
const fill = (color: string, secondary: boolean): ViewStyle =>
  secondary
    ? { backgroundColor: themeProvider.colors.primary.background, borderWidth: 1.5, borderColor: color }
    : { backgroundColor: color };

/**
 * Android takes the depth from elevation, while iOS needs the opacity, offset and radius.
 */
const shadow: ViewStyle = {
  elevation: 3,
  shadowColor: '#000000',
  shadowOpacity: 0.15,
  shadowOffset: { width: 0, height: 2 },
  shadowRadius: 4,
};

/**
 * The circle's radius of 23 is half its side of 46, so the two must change together. The label
 * needs both flexShrink and a minWidth of 0 to become narrower than its words beside an icon; that
 * limited width is what the text is fitted to.
 */
const styles = StyleSheet.create({
  pill: { ...shadow, minHeight: verticalScale(50), paddingHorizontal: scale(12) },
  circle: {
    ...shadow,
    width: scale(46),
    height: scale(46),
    borderRadius: scale(23),
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(8),
    maxWidth: '100%',
  },
  label: { flexShrink: 1, minWidth: 0 },
  text: { fontWeight: 'bold', textAlign: 'center' },
  disabled: { opacity: 0.5 },
});
