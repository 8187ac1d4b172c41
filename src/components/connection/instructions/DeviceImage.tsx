/*
 * Draws the instrument as a stack of images and moves some of them to show what to press.
 * DeviceImage measures its box, derives the travel of the arrows from the height, and hands it
 * with the active step to one of two drawings. The color_zephor_3 has a drawing with one set of
 * layers for the first step and another for the later ones; the other types share a drawing that
 * takes its images from a small record.
 */
import { Animated, type ImageSourcePropType, type ImageStyle, StyleSheet, View } from 'react-native';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { Devices } from '@/res/Images';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { useComponentSize } from '@/ui/useComponentSize';
import { useBounce, usePulse, useVisibility } from './motions';

interface DrawingProps {
  activeStep: number;
  /** How far the arrows move. */
  distance: number;
}

interface LayerProps {
  source: ImageSourcePropType;
  isTinted?: boolean;
  style?: Animated.WithAnimatedValue<ImageStyle>;
}

/** All layers of a drawing fill the same box. */
const Layer = ({ source, isTinted = false, style }: LayerProps) => (
  <Animated.Image
    source={source}
    resizeMode="contain"
    tintColor={isTinted ? themeProvider.colors.primary.content : undefined}
    style={[styles.layer, style]}
  />
);

function Gen3DeviceImage({ activeStep, distance }: DrawingProps) {
  const bounce = useBounce(distance);
  const pulse = usePulse();
  // Both sets of layers stay mounted and cross-fade: when the step goes from 1 to 2, isFirst fades
  // to 0 while isLater rises to 1.
  const isFirst = useVisibility(activeStep === 1);
  const isLater = useVisibility(activeStep > 1);
  // An input range must rise, also before the box has been measured.
  const press = { inputRange: [0, distance || 1], extrapolate: 'clamp' as const };
  // All three follow the one bounce, so the button shifts left and shrinks exactly as it goes
  // down. With a distance of 5, a bounce of 2.5 gives half of -scale(2) and a scale of 0.975.
  const pressed = [
    { translateY: bounce },
    { translateX: bounce.interpolate({ ...press, outputRange: [0, -scale(2)] }) },
    { scale: bounce.interpolate({ ...press, outputRange: [1, 0.95] }) },
  ];
  // The layers cover the same box, so their order is the stacking order: later ones lie on top.
  return (
    <>
      <Layer source={Devices.gen3Top} isTinted />
      <Layer source={Devices.gen3ButtonWithArrow} style={{ opacity: isFirst, transform: pressed }} />
      <Layer
        source={Devices.gen3ArrowCenter}
        style={{ opacity: isLater, transform: [{ translateY: bounce }] }}
      />
      <Layer source={Devices.gen3GreenGlow} style={{ opacity: Animated.multiply(isLater, pulse) }} />
      <Layer source={Devices.gen3ButtonOnly} style={{ opacity: Animated.multiply(isLater, 0.75) }} />
    </>
  );
}

interface OneButtonDrawing {
  device: ImageSourcePropType;
  arrow: ImageSourcePropType;
  glow: ImageSourcePropType;
  isTinted: boolean;
  /**
   * Time the glow takes to rise; when left out, usePulse takes its default of 1000.
   */
  riseMs?: number;
}

const gen1: OneButtonDrawing = {
  device: Devices.gen1Devs,
  arrow: Devices.gen1Arrow,
  glow: Devices.gen1Glow,
  isTinted: false,
  riseMs: 100,
};
const gen2: OneButtonDrawing = {
  device: Devices.gen3Top,
  arrow: Devices.gen3ArrowCenter,
  glow: Devices.gen3GreenGlow,
  isTinted: true,
};
const brantix: OneButtonDrawing = {
  device: Devices.brantixDevice,
  arrow: Devices.brantixArrow,
  glow: Devices.brantixGlow,
  isTinted: true,
};

/**
 * Types other than zephor and brantix get gen2. The color_zephor_3 doesn't come here, as
 * DeviceImage draws it separately.
 */
const drawingOf = (deviceType: DeviceTypeId): OneButtonDrawing => {
  if (deviceType === 'zephor') return gen1;
  return deviceType === 'brantix' ? brantix : gen2;
};

function OneButtonDeviceImage({
  activeStep,
  distance,
  drawing: { device, arrow, glow, isTinted, riseMs },
}: DrawingProps & { drawing: OneButtonDrawing }) {
  const bounce = useBounce(distance);
  const opacity = usePulse(riseMs);
  return (
    <>
      <Layer source={device} isTinted={isTinted} />
      {activeStep === 1 && <Layer source={arrow} style={{ transform: [{ translateY: bounce }] }} />}
      <Layer source={glow} style={{ opacity }} />
    </>
  );
}

interface DeviceImageProps {
  targetDevice: DeviceTypeId;
  activeStep: number;
}

/** Acts out how to wake the instrument. */
export function DeviceImage({ targetDevice, activeStep }: DeviceImageProps) {
  const [size, onLayout] = useComponentSize();
  // Two percent of the measured height, so 200 gives verticalScale(4). Before the first layout it
  // is 0 and the arrows rest; the measured value then makes useBounce start a new loop.
  const motion = { activeStep, distance: verticalScale((size?.height ?? 0) * 0.02) };
  return (
    <View style={styles.box} onLayout={onLayout}>
      {targetDevice === 'color_zephor_3' ? (
        <Gen3DeviceImage {...motion} />
      ) : (
        <OneButtonDeviceImage {...motion} drawing={drawingOf(targetDevice)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1, width: '80%', maxHeight: verticalScale(250), marginTop: verticalScale(16) },
  layer: { position: 'absolute', width: '100%', height: '100%' },
});
