/*
 * Lays out a panel with a title, a tooltip, the plot and a footer from top to bottom. The plot is
 * measured first, and the gesture responder and the chart appear in it once its size is known.
 * Both get the same paddings, so that the place of a finger and the drawing refer to the same
 * plot. Touches are passed on to the handlers of the caller, and no highlight is kept here.
 */
import { type ComponentType, isValidElement, type ReactElement, type ReactNode } from 'react';
import { type DimensionValue, StyleSheet, View, type ViewProps } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { useComponentSize } from '../../useComponentSize';
import { Chart, type ChartDescription, type ChartPress } from '../drawing/Chart';
import type { ChartDomain, DomainPadding } from '../drawing/chartSpace';
import { ChartGestureResponder, type ChartGestures } from './ChartGestureResponder';
import { SharedDims } from './sharedDims';

export { SharedDims, SharedDimsWithBigRightAxis, SharedDimsWithRightAxis } from './sharedDims';

/** As lists take their headers. An element keeps its views when its values change. */
type Slot = ComponentType | ReactElement | null;

export interface ChartWrapperProps
  extends ChartGestures,
    ChartPress,
    ChartDescription,
    Omit<ViewProps, 'children'> {
  /** Series and axes. */
  children?: ReactNode;
  /**
   * Set by the caller, not derived from data, which serves here to find ticks for a finger.
   */
  domain: ChartDomain;
  domainPadding?: DomainPadding;
  /**
   * Off by default: the responder is still there, but doesn't claim touches.
   */
  enableGestures?: boolean;
  TitleComponent?: Slot;
  ToolTipComponent?: Slot;
  FooterComponent?: Slot;
  /**
   * Of the whole panel: the plot gets what title, tooltip and footer leave of it.
   */
  height?: DimensionValue;
  /**
   * Without it, or at 0, the full width is used unless style sets another.
   */
  width?: DimensionValue;
}

/**
 * A component created anew in each render is a new type to React, which then builds its views
 * again. An element of a stable type is updated in place.
 */
function fill(SlotComponent: Slot = null) {
  if (!SlotComponent || isValidElement(SlotComponent)) return SlotComponent;
  return <SlotComponent />;
}

/** The panel around a chart, with room for a title, a tooltip and a footer. */
export function ChartWrapperWithGestureResponder({
  children,
  domain,
  domainPadding = 0,
  enableGestures = false,
  TitleComponent,
  ToolTipComponent,
  FooterComponent,
  height = verticalScale(220),
  width,
  data,
  dims = SharedDims,
  onTickHighlight,
  onInteractionStart,
  onInteractionEnd,
  onPlotPress,
  description,
  style,
  ...viewProps
}: ChartWrapperProps) {
  // Holds the size of the plot area alone, without title and footer, since its onLayout sits on
  // that view.
  const [size, onLayout] = useComponentSize();
  return (
    <View style={[{ width: width || '100%', height }, style]} {...viewProps}>
      <View style={[styles.panel, { backgroundColor: themeProvider.colors.navigation.background }, style]}>
        {fill(TitleComponent)}
        {fill(ToolTipComponent)}
        <View style={styles.plot} onLayout={onLayout}>
          {size && (
            <ChartGestureResponder
              enabled={enableGestures}
              data={data}
              dims={dims}
              onTickHighlight={onTickHighlight}
              onInteractionStart={onInteractionStart}
              onInteractionEnd={onInteractionEnd}
            >
              <Chart
                padding={dims.padding}
                size={size}
                domain={domain}
                domainPadding={domainPadding}
                onPlotPress={onPlotPress}
                description={description}
              >
                {children}
              </Chart>
            </ChartGestureResponder>
          )}
        </View>
        {fill(FooterComponent)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', height: '100%', borderRadius: 8 },
  // Measured without its content, or it could never shrink again.
  plot: { flex: 1, width: '100%', minHeight: 0, overflow: 'hidden' },
});
