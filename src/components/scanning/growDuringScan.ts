import { Animated, Easing } from 'react-native';
import { getScanDuration } from '@/instrument/scanDuration';

/** Lets a value grow from 0 to 1 in the time that a scan of the instrument takes. Gives the function that stops it. */
export function growDuringScan(value: Animated.Value, serial?: string | null): () => void {
  let isWanted = true;
  value.setValue(0);
  void getScanDuration(serial).then((duration) => {
    if (!isWanted) return;
    Animated.timing(value, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: false }).start();
  });
  return () => {
    isWanted = false;
    value.stopAnimation();
  };
}
