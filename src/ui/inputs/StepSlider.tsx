import { useEffect, useEffectEvent, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { ownGestures } from '../ownGestures';
import { useComponentSize } from '../useComponentSize';
import { adjustable } from './adjustable';
import { lengthOfScale, stepAt } from './stepAt';

interface StepSliderProps {
  /** From 0 to `last`. */
  value: number;
  last: number;
  /** What screen readers call the first step. */
  firstNumber?: number;
  onChange: (value: number) => void;
  /** A finger has come or gone: the page around should stay where it is meanwhile. */
  onInteractionChange?: (isTouched: boolean) => void;
  accessibilityLabel?: string;
  thumbSize: number;
  fillColor: string;
  lineColor: string;
  /** The color of the thumb's edge. */
  edgeColor: string;
}

const lineThickness = 4;

/** Follows the finger from wherever it touches the track. */
export function StepSlider({
  value,
  last,
  firstNumber = 0,
  onChange,
  onInteractionChange,
  accessibilityLabel,
  thumbSize,
  fillColor,
  lineColor,
  edgeColor,
}: StepSliderProps) {
  const [size, onLayout] = useComponentSize();
  /** Where the track begins on the page. */
  const left = useRef(0);
  const track = { width: size?.width ?? 0, thumbSize };
  const filled = (value / Math.max(last, 1)) * lengthOfScale(track);

  const choose = ({ nativeEvent }: GestureResponderEvent) =>
    onChange(stepAt(nativeEvent.pageX - left.current, track, last));
  const move = (step: number) => onChange(Math.min(Math.max(value + step, 0), last));
  const end = () => onInteractionChange?.(false);
  // It may disappear under the finger, which would leave the page around it locked.
  const endWithSlider = useEffectEvent(end);
  useEffect(() => () => endWithSlider(), []);

  return (
    <View
      {...adjustable({ move })}
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={firstNumber}
      aria-valuemax={firstNumber + last}
      aria-valuenow={firstNumber + value}
      onLayout={onLayout}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        left.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
        onInteractionChange?.(true);
        choose(event);
      }}
      onResponderMove={choose}
      onResponderRelease={end}
      onResponderTerminate={end}
      style={[styles.track, ownGestures, { height: thumbSize + verticalScale(20) }]}
    >
      <View style={[styles.line, { marginHorizontal: thumbSize / 2, backgroundColor: lineColor }]} />
      {size && (
        <>
          <View style={[styles.fill, { left: thumbSize / 2, width: filled, backgroundColor: fillColor }]} />
          <View
            style={[
              styles.thumb,
              { left: filled, width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2 },
              { backgroundColor: fillColor, borderColor: edgeColor },
            ]}
          />
        </>
      )}
    </View>
  );
}

// The track alone takes touches: their place is measured from its own left end.
const styles = StyleSheet.create({
  track: { justifyContent: 'center' },
  line: { height: lineThickness, borderRadius: lineThickness / 2, pointerEvents: 'none' },
  fill: {
    position: 'absolute',
    height: lineThickness,
    borderRadius: lineThickness / 2,
    pointerEvents: 'none',
  },
  thumb: { position: 'absolute', borderWidth: 3, pointerEvents: 'none' },
});
