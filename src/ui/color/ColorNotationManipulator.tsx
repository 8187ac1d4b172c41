/*
 * Lays out an Orvik notation as S, blackness, chromaticness, a dash and the hue, with small
 * captions over and under the values. The exported component takes the notation apart, works out
 * one text color from the background and hands it down through Part to Caption. Captions are
 * positioned absolutely, so the values alone decide how the row is spaced.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { getTextColorFromBackgroundColorNotation } from '@/color-science/orvik/orvikDisplayColor';
import { encodeHueString, hueDescriptionText, twoDigits } from '@/color-science/orvik/orvikHue';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '../text/Text';

interface ColorNotationManipulatorProps {
  selectedColorNotation?: OrvikColorNotation;
  /** Whose colour lies behind the text, where it isn't the notation's own. */
  background?: OrvikColorNotation;
}

/** An Orvik notation in its parts, to be drawn on its colour. */
export function ColorNotationManipulator({
  selectedColorNotation,
  background = selectedColorNotation,
}: ColorNotationManipulatorProps) {
  // Has to come before the notation is taken apart. An empty view rather than null leaves the
  // parent a child in its layout.
  if (!selectedColorNotation) return <View />;
  const { blackness, chromaticness, hue } = selectedColorNotation.orvik;
  // The parameter default fills in the notation itself for an undefined background, so after the
  // check above there is always a color to contrast with.
  const color = getTextColorFromBackgroundColorNotation(background);
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Part color={color} text="S" />
        <View style={styles.nuance}>
          <Part color={color} text={twoDigits(blackness)} above="BLACKNESS" />
          <Part color={color} text={twoDigits(chromaticness)} above="CHROMA" />
          <Caption color={color} text="(nuance)" style={styles.below} />
        </View>
        <Part color={color} text="-" />
        <View style={styles.hue}>
          <Part color={color} text={encodeHueString(hue)} above={hueDescriptionText(hue)} below="(hue)" />
        </View>
      </View>
    </View>
  );
}

interface PartProps {
  color: string;
  text: string;
  above?: string;
  below?: string;
}

const Part = ({ color, text, above, below }: PartProps) => (
  <View style={styles.part}>
    {above && <Caption color={color} text={above} style={styles.above} />}
    <Text color={color} textSize={scale(32)}>
      {text}
    </Text>
    {below && <Caption color={color} text={below} style={styles.below} />}
  </View>
);

interface CaptionProps {
  color: string;
  text: string;
  /**
   * Comes after the shared caption style and picks the edge that the caption hangs from.
   */
  style: ViewStyle;
}

/** Takes no room beside the values. */
const Caption = ({ color, text, style }: CaptionProps) => (
  <View style={[styles.caption, style]}>
    <Text center numberOfLines={1} color={color} textSize={themeProvider.textSizes.mini}>
      {text}
    </Text>
  </View>
);

/**
 * The negative top and bottom push captions 8 beyond the box they belong to. For "(nuance)" that
 * box is the pair of numbers, not one Part, so it sits centered under both.
 */
const styles = StyleSheet.create({
  block: {
    width: '100%',
    minHeight: verticalScale(80),
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: { width: '94%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  nuance: { minWidth: scale(94), flexDirection: 'row', justifyContent: 'space-between' },
  part: { alignItems: 'center' },
  hue: { minWidth: scale(90) },
  caption: { position: 'absolute', width: scale(90), alignSelf: 'center' },
  above: { top: -8 },
  below: { bottom: -8 },
});
