/*
 * Covers its parent with a near-black layer whose opacity is animated between 0 and `dim`, and
 * passes taps on it to `onPress`.
 */
import { Animated, StyleSheet } from 'react-native';
import { TapArea } from '@/ui/TapArea';
import { useLayerMotion } from './useLayerMotion';

interface ScanAveragingScrimProps {
  visible: boolean;
  onPress?: () => void;
  /** How dark it gets, as a fraction. */
  dim?: number;
}

/** Darkens the page and keeps touches from it. */
export function ScanAveragingScrim({ visible, onPress, dim = 0.62 }: ScanAveragingScrimProps) {
  // A scrim mounted visible starts at its full darkness, not from clear; the fade is for later
  // changes of `visible`.
  const initial = visible ? dim : 0;
  const [opacity, isPresent] = useLayerMotion(visible, {
    shown: dim,
    hidden: 0,
    initial,
    showMs: 340,
    hideMs: 220,
  });
  // Once faded out it must leave the tree, or a clear layer would still lie over the page and take
  // its touches.
  if (!isPresent) return null;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.scrim, { opacity }]}>
      <TapArea style={styles.fill} onPress={onPress} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ scrim: { backgroundColor: 'rgb(8,8,10)' }, fill: { flex: 1 } });
