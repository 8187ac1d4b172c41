import { Image, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { useConnectedDeviceInfo } from '@/app/hooks/useConnectedDeviceInfo';
import { ModelDetector } from '@/color-science/ModelDetector';
import { themeProvider } from '@/theme/themeManager';
import { isLineDrawing } from './isLineDrawing';
import { useDeviceImageSource } from './useDeviceImageSource';

interface DeviceGraphicProps {
  /** An instrument that was found; otherwise the connected or last one is shown. */
  peripheral?: { deviceModel: string };
  imageStyle?: StyleProp<ImageStyle>;
}

/** The picture of an instrument, at the bottom of the room that it is given. */
export function DeviceGraphic({ peripheral, imageStyle }: DeviceGraphicProps) {
  const lastType = useConnectedDeviceInfo()?.deviceType;
  const source = useDeviceImageSource(ModelDetector.deviceType(peripheral?.deviceModel) ?? lastType);
  return (
    <View style={styles.room}>
      <Image
        source={source}
        resizeMode="contain"
        tintColor={isLineDrawing(source) ? themeProvider.colors.primary.content : undefined}
        style={[styles.picture, imageStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'flex-end' },
  picture: { width: '100%', height: '100%' },
});
