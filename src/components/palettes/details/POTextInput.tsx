/*
 * Draws a text field in a coloured box with an optional label above it. colorsOf picks the
 * colours, the box takes background and border, and the field takes the rest. For a single line, a
 * caller can lay its own drawing over the text, which ColorNameInput uses to colour characters one
 * by one.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { TextField, type TextFieldProps } from '@/ui/inputs/TextField';
import { Text } from '@/ui/text/Text';

interface POTextInputProps extends TextFieldProps {
  label?: string;
  containerStyle?: StyleProp<ViewStyle>;
  rounded?: boolean;
  /** Without a border, for use in a list. */
  subtle?: boolean;
  /** For light cards in dark editions. */
  forceLightColors?: boolean;
  /** Drawn over the text of a single line. */
  renderOverlay?: () => ReactNode;
}

/**
 * The first case that fits wins: subtle goes before forceLightColors, and a placeholder colour
 * from the caller counts only when neither is set.
 */
function colorsOf({ subtle, forceLightColors, placeholderTextColor }: POTextInputProps) {
  const { card, lightBackground, primaryInput } = themeProvider.colors;
  if (subtle) {
    // Spread after card, so background and border replace the ones that card may bring.
    const background = themeManager.isPelmont ? colorDefs.lightGrey : card.background;
    return { ...card, background, border: 'transparent' };
  }
  if (forceLightColors) return lightBackground;
  const contentSubtle = placeholderTextColor ?? primaryInput.contentSubtle;
  return { ...primaryInput, contentSubtle, border: card.border };
}

/** A field of a form, under its label. */
export function POTextInput(props: POTextInputProps) {
  // What is left in field goes to TextField as it came. The names taken out here are handled by
  // this component, and style is put last in the list so that a caller's transparent text colour
  // beats the one set here.
  const { label, containerStyle, rounded, subtle, forceLightColors, renderOverlay, style, ...field } = props;
  const { colors, textSizes } = themeProvider;
  const { background, border, content, contentSubtle } = colorsOf(props);
  // The corner is scale(10) if the field is rounded or isColorZephor is set, otherwise scale(2).
  const box: ViewStyle = {
    borderRadius: scale(rounded || themeManager.isColorZephor ? 10 : 2),
    backgroundColor: background,
    borderColor: border,
  };
  return (
    <View style={containerStyle}>
      {label && (
        <Text
          bold
          medium
          color={colors[forceLightColors ? 'lightBackground' : 'primary'].content}
          style={styles.label}
        >
          {label}
        </Text>
      )}
      <View style={[styles.box, box]}>
        <TextField
          accessibilityLabel={label}
          {...field}
          placeholderTextColor={contentSubtle}
          style={[
            styles.field,
            field.multiline ? styles.lines : styles.line,
            { color: content, fontSize: textSizes.medium },
            // A placeholder can be as dark as a text.
            field.value !== '' && styles.typed,
            style,
          ]}
        />
        {!field.multiline && renderOverlay && (
          <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.overlay]}>
            {renderOverlay()}
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * Shared by field and overlay; with different values the overlay would no longer cover the text it
 * stands for.
 */
const paddingHorizontal = scale(10);

const styles = StyleSheet.create({
  label: { marginBottom: verticalScale(4) },
  box: { borderWidth: 1, overflow: 'hidden' },
  field: { paddingHorizontal },
  typed: { fontWeight: 'bold' },
  line: { minHeight: verticalScale(44) },
  lines: { height: verticalScale(120), paddingVertical: verticalScale(10), textAlignVertical: 'top' },
  overlay: { flexDirection: 'row', alignItems: 'center', paddingHorizontal },
});
