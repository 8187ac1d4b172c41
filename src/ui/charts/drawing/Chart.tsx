import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import Svg from 'react-native-svg';
import { pictureOf } from '../../pictureOf';
import { type ChartMeasures, type ChartSpace, chartSpace } from './chartSpace';

const ChartContext = createContext<ChartSpace | null>(null);

/** For what is drawn in a chart. */
export function useChart(): ChartSpace {
  const space = useContext(ChartContext);
  if (!space) throw new Error('Series and axes belong into a Chart.');
  return space;
}

export interface ChartPress {
  /** A finger comes down, at a place of the drawing. */
  onPlotPress?(place: { x: number; y: number }, space: ChartSpace): void;
}

export interface ChartDescription {
  /** What the drawing shows, part by part, for screen readers. */
  description?: readonly string[];
}

interface ChartProps extends ChartMeasures, ChartPress, ChartDescription {
  children?: ReactNode;
}

/** A drawing with a common space for its series and axes. Touches go through it, unless it takes presses. */
export function Chart({ children, onPlotPress, description, ...measures }: ChartProps) {
  const { size, padding, domain, domainPadding } = measures;
  // It stays the same as long as these four do, so that axes aren't drawn again while values move.
  const space = chartSpace({ size, padding, domain, domainPadding });
  // As in a tab that is not in front.
  if (space.right <= space.left || space.bottom <= space.top) return null;
  const drawing = (
    <View {...(description && pictureOf(description))} style={[size, { pointerEvents: 'none' }]}>
      <Svg width={size.width} height={size.height}>
        <ChartContext value={space}>{children}</ChartContext>
      </Svg>
    </View>
  );
  if (!onPlotPress) return drawing;
  return (
    // In the browser a button tells of a finger that comes down only when it stays for a while.
    <View
      onStartShouldSetResponder={() => true}
      onResponderGrant={({ nativeEvent }) =>
        onPlotPress({ x: nativeEvent.locationX, y: nativeEvent.locationY }, space)
      }
    >
      {drawing}
    </View>
  );
}
