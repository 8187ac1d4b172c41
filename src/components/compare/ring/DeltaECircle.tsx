/*
 * Draws the comparison on a fixed square canvas that scales with its container. From the outside
 * in come the side labels, the two-colored ring, a thin ring in the color of the rating, the
 * rating text, the conditions, and the mode and result in the center. All values are read from the
 * delta helper, and the radii and curves are in canvas units.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg';
import { strings } from '@/i18n/strings';
import { MeasurementModeManager } from '@/instrument/modes/MeasurementModeManager';
import { themeProvider } from '@/theme/themeManager';
import { pictureOf } from '@/ui/pictureOf';
import { SvgText } from '@/ui/text/SvgText';
import { useDrawingId } from '@/ui/useDrawingId';
import type { CompareDeltaHelper } from '../CompareDeltaHelper';
import { ArcText } from './ArcText';
import { canvasSize, center, sizeOnArc, textArc } from './arcs';

export interface DeltaECircleProps {
  deltaHelper: CompareDeltaHelper;
  /** Leaves out all but the rings and what stands in their center. */
  hideSmallText?: boolean;
  /**
   * Removes the mode and the number from the center, and the conditions as well. The rating text
   * stays unless the small text is hidden too.
   */
  hideDelta?: boolean;
}

const sideLabel = { fontSize: 20, fontWeight: '900', letterSpacing: 5 } as const;
/**
 * Used both for fitting and for drawing, as the fit would be off if the two differed.
 */
const innerSpacing = 1.5;
const conditionsRadius = 88;
/**
 * The thin ring covers radii 110 to 125, so this text and the conditions at 88 run inside it.
 */
const ratingRadius = 105;

/** Both colors as halves of a ring, around their difference. */
export function DeltaECircle({ deltaHelper, hideSmallText = false, hideDelta = false }: DeltaECircleProps) {
  // Ties the ring to its own gradient. Both stops sit at 50%, which gives a hard edge instead of a
  // blend: the standard fills the upper left and the sample the lower right, matching the label
  // arcs centered at 223 and 44 degrees.
  const gradientId = useDrawingId();
  const { background, content, contentSubtle } = themeProvider.colors.card;
  const { standardHex, sampleHex, result, batch } = deltaHelper;
  // Shrinks long texts to stay on their half circle. At radius 88, 20 characters would allow about
  // 21 and are capped at 18, while 30 characters get about 13.2.
  const innerText = (text: string, radius: number) => ({
    children: text,
    fontSize: sizeOnArc(text, radius, 18, innerSpacing),
    letterSpacing: innerSpacing,
  });
  const circle = { cx: center, cy: center };
  const mode = MeasurementModeManager.getDisplayTextForBatch(batch ?? '');
  // Describes the drawing as a whole; without a result it is reduced to the same '--' that stands
  // in the center.
  const shown = result ? [result, deltaHelper.colorDiffText, mode, deltaHelper.conditionsText] : ['--'];
  return (
    <View {...pictureOf(shown)} style={styles.fill}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${canvasSize} ${canvasSize}`}>
        <Defs>
          <LinearGradient
            id={gradientId}
            gradientUnits="userSpaceOnUse"
            x1={0}
            y1={0}
            x2={canvasSize}
            y2={canvasSize}
          >
            <Stop offset="50%" stopColor={standardHex} />
            <Stop offset="50%" stopColor={sampleHex} />
          </LinearGradient>
        </Defs>
        <Circle {...circle} r={170} strokeWidth={80} stroke={`url(#${gradientId})`} fill={background} />
        <Circle
          {...circle}
          r={117.5}
          strokeWidth={15}
          // One color alone has no difference, not a small one.
          stroke={result ? deltaHelper.resultContainerColor : contentSubtle}
          fill="none"
        />
        {!hideSmallText && (
          <>
            <ArcText {...sideLabel} path={textArc(220, 223)}>
              {strings.color_sensor.standard}
            </ArcText>
            <ArcText {...sideLabel} path={textArc(234, 44, false)}>
              {strings.color_sensor.sample}
            </ArcText>
            {result && (
              <ArcText
                {...innerText(deltaHelper.colorDiffText, ratingRadius)}
                path={textArc(ratingRadius, 90, false)}
              />
            )}
          </>
        )}
        {!hideDelta && (
          <>
            <SvgText x={center} y={190} textAnchor="middle" fontSize={14} fill={content}>
              {mode}
            </SvgText>
            <SvgText x={center} y={254} textAnchor="middle" fontSize={60} fill={content}>
              {result ?? '--'}
            </SvgText>
          </>
        )}
        {!hideSmallText && !hideDelta && (
          <ArcText
            {...innerText(deltaHelper.conditionsText, conditionsRadius)}
            path={textArc(conditionsRadius, -90)}
          />
        )}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
