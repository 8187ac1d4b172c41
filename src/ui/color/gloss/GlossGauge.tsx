/*
 * Draws a half ring of finishes with a needle at the gloss, the name of the finish and, where
 * allowed, the gloss in units. One gloss, read from the selected color, decides the lit band, the
 * needle and the units; the name comes from textForGloss. The paths from dial are made for the
 * coordinates of the viewBox used here. Without a gloss the ring and the texts stay, but needle,
 * units and lit band are gone.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path, type TextProps } from 'react-native-svg';
import { useHideScanValues } from '@/app/hooks/storeHooks';
import { strings } from '@/i18n/strings';
import { themeProvider } from '@/theme/themeManager';
import { pictureOf } from '../../pictureOf';
import { SvgText } from '../../text/SvgText';
import { calcIndicatorDeg, innerArcPath, needlePath, segmentPath } from './dial';
import { activeSegmentColor, finishLevelTextColor, segmentColors } from './glossColors';
import { type GlossItem, glossOfSelectedColor } from './glossOf';
import { glossUnits } from './glossUnits';
import { limitGloss, sheenBandOf, sheenMappings } from './sheenBand';
import { textForGloss } from './textForGloss';

interface GlossGaugeProps {
  wrapper?: GlossItem | null;
  /** Also while scan values are hidden. */
  showGU?: boolean;
}

const needleColor = '#666';

/** Long texts stay inside of the ring, which leaves the upper one less room. */
const headingSize = (text: string) => Math.min(24, 350 / text.length);
/**
 * Up to 12 letters keep the full 32; 16 letters get 384 / 16 = 24. An empty name divides to
 * Infinity and so also ends at 32.
 */
const finishSize = (name: string) => Math.min(32, 384 / name.length);

/**
 * The spread comes last, so a label can replace the middle position and anchor, as the two at the
 * ends of the scale do.
 */
const Label = (props: TextProps) => <SvgText x={210} textAnchor="middle" {...props} />;

/** A dial with the gloss of a color and the finish that it makes. */
export function GlossGauge({ wrapper, showGU }: GlossGaugeProps) {
  const areScanValuesHidden = useHideScanValues();
  const gloss = glossOfSelectedColor(wrapper);
  // Compared with undefined because a gloss of 0 is a real one. An undefined index equals no band,
  // so none is lit.
  const activeIndex = gloss === undefined ? undefined : sheenBandOf(gloss).index;
  const { primary, card } = themeProvider.colors;
  const [flattest] = sheenMappings;
  const glossiest = sheenMappings[sheenMappings.length - 1];
  const finish = textForGloss(wrapper);
  // Hiding scan values removes only this number; needle and finish stay. showGU brings it back.
  const units =
    gloss !== undefined && (showGU || !areScanValuesHidden) ? glossUnits(limitGloss(gloss)) : undefined;
  return (
    <View {...pictureOf([strings.pelmont.finish_level, finish, units])} style={styles.fill}>
      {/* Some letters reach below the last line of the canvas, which is 200 high. */}
      <Svg width="100%" height="100%" viewBox="0 0 420 205">
        {segmentColors.map((color, index) => (
          <Path
            key={color}
            d={segmentPath(index)}
            fill={index === activeIndex ? activeSegmentColor() : color}
          />
        ))}
        <Path d={innerArcPath} fill="none" stroke={needleColor} strokeWidth={3} />
        {gloss !== undefined && (
          <Path d={needlePath(calcIndicatorDeg(limitGloss(gloss)))} fill={needleColor} />
        )}

        <Label x={28} y={200} textAnchor="start" fontSize={18} fill={card.contentSubtle}>
          {flattest.name.toUpperCase()}
        </Label>
        <Label x={392} y={200} textAnchor="end" fontSize={18} fill={card.contentSubtle}>
          {glossiest.name.toUpperCase()}
        </Label>
        <Label y={112} fontSize={headingSize(strings.pelmont.finish_level)} fill={card.contentSubtle}>
          {strings.pelmont.finish_level}
        </Label>
        <Label y={147} fontSize={finishSize(finish)} fontWeight="bold" fill={finishLevelTextColor()}>
          {finish}
        </Label>
        {units && (
          <Label y={180} fontSize={24} fill={primary.content}>
            {units}
          </Label>
        )}
      </Svg>
    </View>
  );
}

/**
 * View and canvas both fill their parent, which therefore has to have a height.
 */
const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
