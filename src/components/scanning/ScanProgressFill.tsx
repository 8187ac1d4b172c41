/*
 * Lays a translucent bar over its parent, growing from the left edge as an animated value goes
 * from 0 to 1. The growth starts on mounting, so the parent should mount it when a scan begins and
 * remove it afterwards.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { themeProvider } from '@/theme/themeManager';
import { growDuringScan } from './growDuringScan';

/** About 8 %. */
const opacityHex = '15';

/** Grows over a scan button in the time that a scan of this instrument takes. */
export function ScanProgressFill() {
  const serial = useConnectedDeviceInfo()?.serial;
  // Kept in state so that one value lasts through all renders; a new one each time would lose the
  // progress.
  const [progress] = useState(() => new Animated.Value(0));
  // What growDuringScan returns becomes the effect's cleanup, which runs on unmounting and before
  // a start with another serial.
  useEffect(() => growDuringScan(progress, serial), [serial, progress]);
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        styles.fill,
        {
          backgroundColor: `${themeProvider.colors.primaryButton.content}${opacityHex}`,
          width: progress.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] }),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', left: 0, top: 0, bottom: 0 },
});
