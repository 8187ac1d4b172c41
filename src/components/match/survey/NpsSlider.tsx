/*
 * Draws a horizontal score slider and turns touches on it into whole scores. The value belongs to
 * the parent: a touch or an accessibility action calls onChange, and the thumb moves once the new
 * value comes back as a prop. Drawing and touch share one track measure, so the thumb's middle
 * lands where scoreAt finds the same score.
 */
import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ownGestures } from '@/ui/ownGestures';
import { useComponentSize } from '@/ui/useComponentSize';
import { maxScore } from './categoryForScore';
import { lengthOfScale, scoreAt } from './scoreAt';

interface NpsSliderProps {
  value: number;
  fillColor: string;
  onChange: (score: number) => void;
  accessibilityLabel?: string;
}

/**
 * Half of this is left free at both ends of the line, so the thumb stays within the track at 0 and
 * at the highest score.
 */
const thumbSize = scale(28);
const lineThickness = 4;

/** Follows the finger from wherever it touches the track. */
export function NpsSlider({ value, fillColor, onChange, accessibilityLabel }: NpsSliderProps) {
  // Unset until the first layout. The width counts as 0 till then, and neither fill nor thumb is
  // drawn.
  const [size, onLayout] = useComponentSize();
  /** Where the track begins on the page. */
  const left = useRef(0);
  const track = { width: size?.width ?? 0, thumbSize };
  // With a thumb of 28 on a track of 328 the scale is 300 long, so a value of 7 gives 210. A
  // finger at 224 leads back to it: (224 - 14) / 300 = 0.7, which is 7 of 10.
  const filled = (value / maxScore) * lengthOfScale(track);

  const choose = ({ nativeEvent }: GestureResponderEvent) =>
    onChange(scoreAt(nativeEvent.pageX - left.current, track));

  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={maxScore}
      aria-valuenow={value}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        // Whatever isn't an increment counts down. At either end the value stays: 10 + 1 is cut to
        // 10, 0 - 1 to 0.
        const step = nativeEvent.actionName === 'increment' ? 1 : -1;
        onChange(Math.min(Math.max(value + step, 0), maxScore));
      }}
      onLayout={onLayout}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        // Must come before choose, which subtracts it. A touch at 60 on the page and 40 within the
        // track puts the left end at 20; later moves of the same touch reuse that.
        left.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
        choose(event);
      }}
      onResponderMove={choose}
      style={[styles.track, ownGestures]}
    >
      <View style={[styles.line, { backgroundColor: `${themeProvider.colors.card.contentSubtle}44` }]} />
      {size && (
        <>
          <View style={[styles.fill, { width: filled, backgroundColor: fillColor }]} />
          <View
            style={[
              styles.thumb,
              {
                left: filled,
                backgroundColor: fillColor,
                borderColor: themeProvider.colors.card.background,
              },
            ]}
          />
        </>
      )}
    </View>
  );
}

// The track alone takes touches: their place is measured from its own left end.
const styles = StyleSheet.create({
  track: { height: thumbSize + verticalScale(20), justifyContent: 'center' },
  line: {
    marginHorizontal: thumbSize / 2,
    height: lineThickness,
    borderRadius: lineThickness / 2,
    pointerEvents: 'none',
  },
  fill: {
    position: 'absolute',
    left: thumbSize / 2,
    height: lineThickness,
    borderRadius: lineThickness / 2,
    pointerEvents: 'none',
  },
  thumb: {
    position: 'absolute',
    width: thumbSize,
    height: thumbSize,
    borderRadius: thumbSize / 2,
    borderWidth: 3,
    pointerEvents: 'none',
  },
});
