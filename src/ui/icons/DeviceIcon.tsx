/*
 * Tints the line drawing like the content of a primary button, so that it fits beside the button's
 * label.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ColorSensorSource } from './ColorSensorSource';

/** The connected instrument, as the scan buttons show it. */
export function DeviceIcon() {
  // The model may be a text or an object with a name. With no instrument connected this gives
  // undefined, and the drawing of the default hardware shows.
  const model = useConnectedDeviceInfo()?.model;
  return (
    <View style={styles.box}>
      <Image
        source={ColorSensorSource(typeof model === 'string' ? model : model?.name)}
        resizeMode="contain"
        tintColor={themeProvider.colors.primaryButton.content}
        style={styles.fill}
      />
    </View>
  );
}

/**
 * Sized by the parent, which needs a definite height: one of 60 gives a box 39 high and 29.25
 * wide.
 */
const styles = StyleSheet.create({
  box: { height: '65%', aspectRatio: 0.75, marginRight: scale(14) },
  fill: { width: '100%', height: '100%' },
});
