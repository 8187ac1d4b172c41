/*
 * Draws an instrument as a stack of images in one box, with the glow as the last layer and so on
 * top. The pulse changes nothing but the opacity of that layer.
 */
import { Animated, type ColorValue, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { usePulse } from '@/components/connection/instructions/motions';
import { Devices } from '@/res/Images';
import { themeProvider } from '@/theme/themeManager';

export type GlowColor = 'green' | 'blue' | 'red';

interface DeviceGlowProps {
  model?: DeviceTypeId;
  /** Without one the instrument is dark. */
  color?: GlowColor;
}

/** The top of an instrument whose light pulses. Models without a drawing leave their place out. */
export function DeviceGlow({ model, color }: DeviceGlowProps) {
  const pulse = usePulse();
  // A dark instrument keeps its glow layer at opacity 0. The pulse is made in any case, because
  // hooks must run in the same order at each render.
  const opacity = color ? pulse : 0;
  if (model === 'zephor') {
    return (
      <View style={styles.box}>
        <Layer source={Devices.gen1DevsShort} />
        <Layer source={Devices.gen1GlowShort} opacity={opacity} />
      </View>
    );
  }
  // An undefined model ends here too. Below, red has no image of its own: it is the green glow
  // with a red tint.
  if (model !== 'color_zephor_2' && model !== 'color_zephor_3') return null;
  return (
    <View style={styles.box}>
      <Layer source={Devices.gen3TopShort} tint={themeProvider.colors.primary.content} />
      {model === 'color_zephor_3' && <Layer source={Devices.gen3ButtonOnlyShort} />}
      <Layer
        source={color === 'blue' ? Devices.gen3BlueGlowShort : Devices.gen3GreenGlowShort}
        tint={color === 'red' ? 'red' : undefined}
        opacity={opacity}
      />
    </View>
  );
}

interface LayerProps {
  source: ImageSourcePropType;
  tint?: ColorValue;
  /**
   * Left out for the drawing itself, which is fully opaque then.
   */
  opacity?: Animated.Value | number;
}

/** All layers of a drawing fill the same box. */
export const Layer = ({ source, tint, opacity }: LayerProps) => (
  <Animated.Image source={source} resizeMode="contain" tintColor={tint} style={[styles.layer, { opacity }]} />
);

const styles = StyleSheet.create({
  box: { width: '100%', aspectRatio: 1.3 },
  layer: { position: 'absolute', width: '100%', height: '100%' },
});
