/*
 * Draws one found instrument as a row with its picture, signal bars, serial and a Connect badge.
 * The whole row is the button and the badge is a plain View, so a press anywhere hands the
 * peripheral to onPress. Text colour and picture tint both derive from the row's background, so
 * they follow when the background changes.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import type { Peripheral } from '@/platform/nativeModules/Colorimeter.types';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { isLineDrawing } from '../../scanning/isLineDrawing';
import { RSSI } from './RSSI';
import { useDeviceIcon } from './useDeviceIcon';

/**
 * The size of the picture depends on this: 56 - 12 = 44 high and, with an aspect ratio of 0.4,
 * 17.6 wide.
 */
const rowHeight = 56;

interface DeviceViewProps {
  peripheral: Peripheral;
  onPress(peripheral: Peripheral): void;
}

/** An instrument nearby. It stands out against the card that it lies on. */
export function DeviceView({ peripheral, onPress }: DeviceViewProps) {
  const { colors, textSizes } = themeProvider;
  const { primary, card, rssiColor } = colors;
  const { deviceImageSource, imageHeight } = useDeviceIcon(peripheral.deviceModel);
  const background = themeManager.isPelmont ? card.background : primary.content;
  // Derived from the background because the row has two possible grounds, and one fixed colour
  // might not be readable on both.
  const content = contrastingHex(background);
  // The default keeps toLowerCase from failing on a missing serial. Such a row shows an empty
  // name, whereas 'unknown' in any casing is shown as 'New Device'.
  const { serial = '' } = peripheral;
  // Only line drawings are tinted; an undefined tint leaves the other pictures in their own
  // colours.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => onPress(peripheral)}
      style={[styles.row, { backgroundColor: background, borderColor: card.border }]}
    >
      <View style={styles.picture}>
        <Image
          source={deviceImageSource}
          resizeMode="contain"
          tintColor={isLineDrawing(deviceImageSource) ? content : undefined}
          style={{ width: '100%', height: imageHeight }}
        />
      </View>
      <RSSI
        square
        rssi={peripheral.rssi}
        deviceModel={peripheral.deviceModel}
        barColor={rssiColor ?? primary.background}
        barBackgroundColor={primary.background}
      />
      <Text center numberOfLines={1} color={content} textSize={textSizes.large * 1.2} style={styles.serial}>
        {serial.toLowerCase() === 'unknown' ? 'New Device' : serial}
      </Text>
      <View style={[styles.connect, { backgroundColor: primary.background }]}>
        <Text bold textSize={textSizes.small} color={primary.content}>
          Connect
        </Text>
      </View>
    </TouchableOpacity>
  );
}

/**
 * The serial takes the width that the other parts leave. It is held to one line, so a long one is
 * cut off and doesn't outgrow the fixed row height.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: rowHeight,
    gap: scale(8),
    paddingHorizontal: scale(12),
    borderRadius: 12,
    borderWidth: 1,
  },
  picture: { height: rowHeight - 12, aspectRatio: 0.4, justifyContent: 'center' },
  serial: { flex: 1 },
  connect: { paddingHorizontal: scale(10), paddingVertical: scale(5), borderRadius: 8 },
});
