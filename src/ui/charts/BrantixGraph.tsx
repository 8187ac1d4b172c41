/*
 * Plots the reflectance curves of one or two scans, and for a single scan possibly a curve in a
 * second mode. The scans and the measurement mode are turned into one set of curves, from which
 * the ranges of both axes, the legend and the spoken description are derived. A touch comes back
 * from the chart wrapper as the index of a tick; it is kept in state and looked up as a
 * wavelength, which then drives the line, the dots and the values in the tooltip. Zooming changes
 * only the range of the reflectance.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { Circle } from 'react-native-svg';
import { useMeasurementMode } from '@/app/hooks/storeHooks';
import { useReadPair } from '@/app/hooks/useReadPair';
import { moderateScale, scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { useComponentSize } from '../useComponentSize';
import { BottomAxis, LeftAxis } from './drawing/Axis';
import { useChart } from './drawing/Chart';
import { Curve } from './drawing/Curve';
import { PlotArea } from './drawing/PlotArea';
import { ChartWrapperWithGestureTooltip } from './frame/ChartWrapperWithGestureTooltip';
import { BrantixGradientAxisLabel } from './spectral/BrantixGradient';
import { BrantixGraphLegend } from './spectral/BrantixGraphLegend';
import { SPECTRAL_CURVE_COLORS as colors } from './spectral/curveColors';
import { curveFrame } from './spectral/curveFrame';
import { describeCurves } from './spectral/describeCurves';
import { type ComparedWrappers, getCompanionModes } from './spectral/getCompanionModes';
import {
  pointAt,
  reflectanceRange,
  type SpectralCurves,
  spectralCurves,
  valuesAt,
  wavelengthRange,
} from './spectral/spectralCurves';
import { useReportDrawn } from './useReportDrawn';

interface BrantixGraphProps extends ComparedWrappers, ViewProps {
  /** A finger is held on the curves: the page around them should stay where it is. */
  onInteractionStart?(): void;
  /**
   * Handed on to the chart wrapper together with `onInteractionStart`, so a page that stops
   * scrolling at the start can resume here.
   */
  onInteractionEnd?(): void;
  /** For a picture: without what only helps on a screen. */
  renderForViewShot?: boolean;
  onRenderComplete?(): void;
}

/** The reflectance curves of a standard and a sample, with their values under the finger. */
export function BrantixGraph({
  standardWrapper,
  sampleWrapper,
  style,
  onInteractionStart,
  onInteractionEnd,
  renderForViewShot = false,
  onRenderComplete,
  ...viewProps
}: BrantixGraphProps) {
  const pair = useReadPair({ standardWrapper, sampleWrapper });
  const measurementMode = useMeasurementMode();
  // The size is not known before the first layout, and nothing is drawn until then.
  const [size, onLayout] = useComponentSize();
  const [isZoomedIn, setZoomedIn] = useState(false);
  // Holds an index into `data`, not a wavelength, and is undefined while no finger is down.
  const [heldTick, setHeldTick] = useState<number>();
  useReportDrawn(onRenderComplete, size);

  const wrappers = { standardWrapper, sampleWrapper };
  // The companion modes are worked out first, as they decide which further curve is shown beside a
  // single scan.
  const curves = spectralCurves(pair.curves(), getCompanionModes({ ...wrappers, measurementMode }));
  // The ticks under the finger come from the standard, or from the sample where there is no
  // standard. With neither the list is empty and the chart is left out.
  const data = curves.standard ?? curves.sample ?? [];
  // For a curve from 400 nm in steps of 10, tick 15 is 550 nm. An index past the end, after the
  // curves have changed, gives undefined and so counts as not held.
  const held = heldTick === undefined ? undefined : data[heldTick]?.x;
  const range = reflectanceRange(curves, isZoomedIn);
  // The range is in fractions, the labels in percent. It limits the ticks of the left axis: a
  // range from 0.40 to 0.42 spans 2 percent and asks for 2 ticks, one of 30 percent for 5, and one
  // of 0.3 percent still for 1.
  const rangePercent = 100 * (range[1] - range[0]);
  // Shared by the title and the tooltip, so both name the curves alike; the tooltip adds the
  // values at the held wavelength.
  const legend = { ...wrappers, companionModeInfo: curves.modes };
  // A picture gets no ground of its own, so whatever it is placed on shows through.
  const ground = renderForViewShot ? 'transparent' : themeProvider.colors.primary.background;
  return (
    <View style={[styles.fill, style]} {...viewProps}>
      <View style={styles.fill} onLayout={onLayout}>
        {size && data.length > 0 && (
          <ChartWrapperWithGestureTooltip
            height={size.height}
            style={[{ backgroundColor: ground }, style]}
            {...curveFrame}
            domain={{ x: wavelengthRange(curves), y: range }}
            data={data}
            description={describeCurves(wrappers, curves)}
            TitleComponent={<BrantixGraphLegend {...legend} />}
            ToolTipComponent={
              held === undefined ? null : (
                <BrantixGraphLegend {...legend} highlightData={valuesAt(curves, held)} />
              )
            }
            FooterComponent={
              renderForViewShot ? null : (
                <ZoomButton isZoomedIn={isZoomedIn} onPress={() => setZoomedIn(!isZoomedIn)} />
              )
            }
            onTickHighlight={(tick) => setHeldTick(tick?.tickIndex)}
            onInteractionStart={onInteractionStart}
            onInteractionEnd={onInteractionEnd}
          >
            {held !== undefined && <HeldWavelength wavelength={held} />}
            <PlotArea>
              <Curves curves={curves} />
              {held !== undefined && <HeldPoints curves={curves} wavelength={held} />}
            </PlotArea>
            <BottomAxis
              labelColor={held === undefined ? undefined : 'transparent'}
              title={renderForViewShot ? '' : 'Wavelength (nm)'}
              TitleComponent={BrantixGradientAxisLabel}
            />
            <LeftAxis
              // Labels are whole percents, and none stands there twice.
              tickCount={Math.max(1, Math.min(5, Math.round(rangePercent)))}
              format={(value) => `${Math.round(100 * value)}`}
              title={renderForViewShot ? undefined : 'Reflectance (%)'}
            />
          </ChartWrapperWithGestureTooltip>
        )}
      </View>
    </View>
  );
}

/**
 * Later curves are drawn over earlier ones, so the dashed difference lies on top. Curves that do
 * not exist are skipped.
 */
const Curves = ({ curves: { standard, companion, sample, delta } }: { curves: SpectralCurves }) => (
  <>
    {standard && <Curve points={standard} color={colors.standard} />}
    {companion && <Curve points={companion} color={colors.companion} />}
    {sample && <Curve points={sample} color={colors.sample} />}
    {delta && <Curve dashes={[4, 4]} points={delta} color={colors.delta} />}
  </>
);

/**
 * A second bottom axis with a single tick: its grid line runs through the plot and its label names
 * the wavelength. The labels of the ordinary axis turn transparent meanwhile, so that the two do
 * not overlap, but the axis keeps its place.
 */
function HeldWavelength({ wavelength }: { wavelength: number }) {
  const { content } = themeProvider.colors.primary;
  return <BottomAxis ticks={[wavelength]} gridColor={content} labelColor={content} />;
}

/**
 * Takes its scales from `useChart`, so it has to be rendered among the children of the chart
 * wrapper.
 */
function HeldPoints({ curves, wavelength }: { curves: SpectralCurves; wavelength: number }) {
  const { x, y } = useChart();
  const dots = [
    { curve: curves.sample, fill: colors.sample },
    { curve: curves.standard, fill: colors.standard },
    { curve: curves.delta, fill: colors.delta },
    { curve: curves.companion, fill: colors.fieldCal },
  ];
  // The fill also serves as the key, which requires that the curves shown together have different
  // colors.
  return dots.map(({ curve, fill }) => {
    // A curve that is missing, or has no point at this wavelength, gets no dot.
    const point = pointAt(curve, wavelength);
    return point && <Circle key={fill} cx={x(point.x)} cy={y(point.y)} r={moderateScale(3)} fill={fill} />;
  });
}

interface ZoomButtonProps {
  isZoomedIn: boolean;
  onPress(): void;
}

/**
 * The label names what a press will do, not the present state. The text is small, so `hitSlop`
 * lets presses count up to 12 points outside it.
 */
const ZoomButton = ({ isZoomedIn, onPress }: ZoomButtonProps) => (
  <View style={styles.footer}>
    <Pressable
      accessibilityRole="button"
      hitSlop={12}
      onPress={onPress}
      style={[styles.zoom, { backgroundColor: themeProvider.colors.navigation.background }]}
    >
      <Text textSize={themeProvider.textSizes.small} color={themeProvider.colors.primary.content}>
        {`zoom ${isZoomedIn ? 'out' : 'in'}`}
      </Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  footer: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: scale(18),
    paddingBottom: verticalScale(4),
  },
  zoom: { borderRadius: 8, paddingHorizontal: scale(8), paddingVertical: verticalScale(2) },
});
