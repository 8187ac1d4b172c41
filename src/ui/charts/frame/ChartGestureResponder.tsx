import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { useComponentSize } from '../../useComponentSize';
import { type ChartDims, SharedDims } from './sharedDims';
import { type ChartPoint, type TickHighlight, tickAt } from './tickAt';

/** A finger that rests as long as this wants to read values, not to turn pages. */
const holdMs = 150;

/** A finger at rest still trembles by a few points. */
const restRadius = 10;

export interface ChartGestures {
  data?: readonly ChartPoint[];
  /** Null when the finger has gone. */
  onTickHighlight?(tick: TickHighlight | null): void;
  dims?: ChartDims;
  /** A finger is held on the plot: the page around it should stay where it is. */
  onInteractionStart?(): void;
  onInteractionEnd?(): void;
}

interface ChartGestureResponderProps extends ChartGestures {
  enabled?: boolean;
  children?: ReactNode;
}

/** Turns the place of a finger into a tick of the chart below it. */
export function ChartGestureResponder({
  enabled = false,
  data = [],
  onTickHighlight,
  dims = SharedDims,
  onInteractionStart,
  onInteractionEnd,
  children,
}: ChartGestureResponderProps) {
  const [size, onLayout] = useComponentSize();
  const start = useRef<{ pageX: number; pageY: number }>(undefined);
  const holding = useRef<ReturnType<typeof setTimeout>>(undefined);
  const told = useRef<TickHighlight>(undefined);

  const highlight = ({ nativeEvent }: GestureResponderEvent) => {
    const tick = size && tickAt(nativeEvent.locationX, data, size.width, dims);
    // A finger moves many times within a tick, and each highlight draws the chart again.
    if (!tick || (tick.tickIndex === told.current?.tickIndex && tick.x === told.current.x)) return;
    told.current = tick;
    onTickHighlight?.(tick);
  };
  const end = () => {
    start.current = undefined;
    told.current = undefined;
    clearTimeout(holding.current);
    onTickHighlight?.(null);
    onInteractionEnd?.();
  };
  // A chart may disappear under the finger, which would leave the page around it locked.
  const endWithChart = useEffectEvent(() => {
    if (start.current) end();
  });
  useEffect(() => () => endWithChart(), []);

  return (
    <View
      style={styles.fill}
      onLayout={onLayout}
      onStartShouldSetResponder={() => enabled}
      onMoveShouldSetResponder={() => enabled}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        start.current = event.nativeEvent;
        highlight(event);
        holding.current = setTimeout(() => onInteractionStart?.(), holdMs);
      }}
      onResponderMove={(event) => {
        const { pageX, pageY } = event.nativeEvent;
        const from = start.current ?? event.nativeEvent;
        if (Math.hypot(pageX - from.pageX, pageY - from.pageY) > restRadius) clearTimeout(holding.current);
        highlight(event);
      }}
      onResponderRelease={end}
      onResponderTerminate={end}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // A mouse would mark the labels that it passes.
  fill: { width: '100%', height: '100%', userSelect: 'none' },
});
