/*
 * Draws the instrument with a finger that moves down onto it, both driven by the one animated
 * value from usePress. The finger's shift and the opacity of the blue glow follow the same value,
 * so they can't drift apart. 'zephor' has a single picture without a glow, and other devices, an
 * unknown one included, are built from layers.
 */
import { Animated, Image, StyleSheet, View } from 'react-native';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { usePress } from '@/components/connection/instructions/motions';
import { Connection, Devices } from '@/res/Images';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Layer } from '../DeviceGlow';

interface ResetDrawingProps {
  targetDevice?: DeviceTypeId;
}

/**
 * Travel of the finger before scaling: a press of 0.5 moves it down by 10, a press of 1 by 20.
 */
const pressPoints = 20;

/** A finger on the button of the instrument. */
export function ResetDrawing({ targetDevice }: ResetDrawingProps) {
  const press = usePress();
  const isFirstGeneration = targetDevice === 'zephor';
  // The negative top puts the upper part of the finger outside the box, which clips it. Before
  // scaling, its tip rests at -88 + 220 = 132 for 'zephor' and at -62 + 220 = 158 for the others.
  const finger = {
    top: scale(isFirstGeneration ? -88 : -62),
    left: scale(targetDevice === 'color_zephor_3' ? 24 : 64),
    transform: [{ translateY: Animated.multiply(press, verticalScale(pressPoints)) }],
  };
  return (
    <View style={styles.box}>
      {isFirstGeneration ? (
        <Image source={Connection.zephorLineBasic} resizeMode="contain" style={styles.firstGeneration} />
      ) : (
        <View style={styles.device}>
          <Layer source={Devices.gen3TopShort} tint={themeProvider.colors.primary.content} />
          {targetDevice === 'color_zephor_3' && <Layer source={Devices.gen3ButtonOnlyShort} />}
          <Layer source={Devices.gen3BlueGlowShort} opacity={press} />
        </View>
      )}
      <Animated.Image source={Connection.finger} resizeMode="contain" style={[styles.finger, finger]} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: scale(180), height: scale(180), alignSelf: 'center', overflow: 'hidden' },
  finger: { position: 'absolute', width: scale(54), height: scale(220) },
  device: { position: 'absolute', bottom: 0, left: '10%', width: '80%', height: scale(90) },
  firstGeneration: { position: 'absolute', bottom: 0, left: scale(70), width: scale(60), height: scale(90) },
});
