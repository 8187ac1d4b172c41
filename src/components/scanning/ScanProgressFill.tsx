import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { getScanDuration } from '@/instrument/scanDuration';
import { themeProvider } from '@/theme/themeManager';

/** About 8 %. */
const opacityHex = '15';

/** Grows over a scan button in the time that a scan of this instrument takes. */
export function ScanProgressFill() {
  const serial = useConnectedDeviceInfo()?.serial;
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    let isShown = true;
    progress.setValue(0);
    void getScanDuration(serial).then((duration) => {
      if (!isShown) return;
      Animated.timing(progress, {
        toValue: 1,
        duration,
        easing: Easing.linear,
        useNativeDriver: false,
      }).start();
    });
    return () => {
      isShown = false;
      progress.stopAnimation();
    };
  }, [serial, progress]);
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
