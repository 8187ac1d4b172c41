/*
 * Draws a horizontal gloss scale with a dot for each distinct value and a yellow marker for the
 * mean. The inner view is measured first, and nothing is drawn until its width is known. From then
 * on placeOf turns gloss into x for dots, bands, target, marker and target label alike, which
 * keeps them in line. With a window the track shows the bands around a target; without one it is a
 * gradient from 0 to 100.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Polygon, Rect, Stop } from 'react-native-svg';
import { strings } from '@/i18n/strings';
import { toFixedText } from '@/lib/toFixedText';
import type { GlossStripWindow } from '@/qc/analysis/glossStripWindow';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { pictureOf } from '@/ui/pictureOf';
import { Text } from '@/ui/text/Text';
import { useComponentSize } from '@/ui/useComponentSize';
import { useDrawingId } from '@/ui/useDrawingId';

const { white, almostBlack, yellow, green, red } = brantixColorDefs;
const bandColors = { pass: green, warn: yellow, fail: red };

const trackHeight = verticalScale(11);
const trackTop = verticalScale(7);
const endRadius = trackHeight / 2;
const markerWidth = scale(8);
/**
 * Half the width of the target label, which Labels shifts by this much to center it on the target.
 */
const labelReach = scale(20);

const inUnits = (value: number) => `${toFixedText(value, 0)} ${strings.quality_control.gloss_delta_unit}`;

interface GlossScaleStripProps {
  /** What the scans have measured, in gloss units. */
  values: readonly number[];
  /**
   * Not worked out from the values here, so the caller must pass the mean that belongs to them.
   */
  mean: number;
  /** The part of the scale around a target; without it the whole scale shows. */
  window?: GlossStripWindow;
}

/** A scale from matt to glossy with a dot for each scan, and a mark for their mean. */
export function GlossScaleStrip({ values, mean, window }: GlossScaleStripProps) {
  const [size, onLayout] = useComponentSize();
  const width = size?.width ?? 0;
  const { min, max } = window ?? { min: 0, max: 100 };
  // Leaves the rounded ends free: with a width of 211 and an end radius of 5.5, a gloss of 50 on
  // the whole scale lands at 5.5 + 0.5 * 200 = 105.5. Values beyond the scale are held at its
  // ends, so 120 lands where 100 does. The divisor is at least 1, so a window without extent can't
  // divide by zero.
  const placeOf = (value: number) =>
    endRadius +
    ((Math.min(max, Math.max(min, value)) - min) / Math.max(max - min, 1)) *
      Math.max(width - 2 * endRadius, 0);
  return (
    <View {...pictureOf([`x̄ = ${inUnits(mean)}`, ...values.map(inUnits)])} style={styles.strip}>
      <View onLayout={onLayout}>
        {width > 0 && (
          <>
            <Svg width={width} height={trackTop + trackHeight}>
              <Track width={width} isPlain={Boolean(window)} />
              {window && <Target window={window} placeOf={placeOf} />}
              {/* Equal ones would cover each other. */}
              {[...new Set(values)].map((value) => (
                <Circle
                  key={value}
                  cx={placeOf(value)}
                  cy={trackTop + endRadius}
                  r={scale(3)}
                  fill={white}
                  stroke={almostBlack}
                  strokeWidth={1}
                />
              ))}
              <MeanMarker x={placeOf(mean)} />
            </Svg>
            <Labels window={window} width={width} placeOf={placeOf} />
          </>
        )}
      </View>
    </View>
  );
}

/**
 * Plain means one dark grey, on which the translucent bands of Target can be told apart.
 */
function Track({ width, isPlain }: { width: number; isPlain: boolean }) {
  // The Rect finds its gradient through this id, so definition and fill must share it.
  const id = useDrawingId();
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1={0} x2={1} y1={0} y2={0}>
          <Stop offset="0%" stopColor="#3C3C3E" />
          <Stop offset="100%" stopColor="#E9E9EC" />
        </LinearGradient>
      </Defs>
      <Rect
        y={trackTop}
        width={width}
        height={trackHeight}
        rx={endRadius}
        fill={isPlain ? '#3C3C3E' : `url(#${id})`}
      />
    </>
  );
}

interface PlacedWindow {
  window: GlossStripWindow;
  placeOf(value: number): number;
}

/**
 * Bands are tinted at alpha 4d, about 30 %, so the track shows through. As placeOf holds both ends
 * within the window, a band that sticks out is cut there, and one wholly outside gets no width.
 * The lower end serves as key, so two bands must not start at the same value. The target line is 2
 * wide, hence the shift by 1.
 */
const Target = ({ window: { bands, target }, placeOf }: PlacedWindow) => (
  <>
    {bands.map(({ min, max, result }) => (
      <Rect
        key={min}
        x={placeOf(min)}
        y={trackTop}
        width={Math.max(0, placeOf(max) - placeOf(min))}
        height={trackHeight}
        fill={`${bandColors[result]}4d`}
      />
    ))}
    <Rect x={placeOf(target) - 1} y={trackTop} width={2} height={trackHeight} fill={white} />
  </>
);

/**
 * Points down: the base lies on the upper edge of the drawing, and the tip ends 1 above the track.
 */
const MeanMarker = ({ x }: { x: number }) => (
  <Polygon points={`${x - markerWidth / 2},0 ${x + markerWidth / 2},0 ${x},${trackTop - 1}`} fill={yellow} />
);

interface LabelsProps extends Pick<PlacedWindow, 'placeOf'> {
  window?: GlossStripWindow;
  width: number;
}

/**
 * The end labels are spread evenly across the row, which puts 50 in the middle of the whole scale.
 * The target label is positioned absolutely, so it doesn't push them aside.
 */
function Labels({ window, width, placeOf }: LabelsProps) {
  const ends = window ? [window.min, window.max] : [0, 50, 100];
  const target = window && placeOf(window.target);
  // Nearer than this to either side, the target label would run into an end label and is left out.
  // At a scale factor of 1 and a width of 300, it shows for targets between 24 and 276.
  const room = labelReach + scale(4);
  return (
    <View style={styles.labels}>
      {ends.map((value) => (
        <Label key={value} value={value} />
      ))}
      {window && target !== undefined && target > room && target < width - room && (
        <View style={[styles.target, { left: target - labelReach }]}>
          <Label value={window.target} />
        </View>
      )}
    </View>
  );
}

const Label = ({ value }: { value: number }) => (
  <Text textSize={themeProvider.textSizes.mini} color={themeProvider.colors.primary.contentSubtle}>
    {toFixedText(value, 0)}
  </Text>
);

const styles = StyleSheet.create({
  strip: { marginTop: verticalScale(10), paddingHorizontal: scale(12) },
  labels: { flexDirection: 'row', justifyContent: 'space-between', marginTop: verticalScale(2) },
  target: { position: 'absolute', width: 2 * labelReach, alignItems: 'center' },
});
