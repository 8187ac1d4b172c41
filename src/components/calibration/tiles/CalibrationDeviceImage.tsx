/*
 * Draws an instrument standing on the centred tile, and lets the parent lift it through a ref. Its
 * place comes from the same layout calculations as that of the tiles, so both need the same area.
 * The lift is an animated offset on top of that place and leaves the layout alone.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { hasNativeDriver } from '@/platform/browser/hasNativeDriver';
import { Devices } from '@/res/Images';
import { type AreaSize, brantixImageSize, tileImageSize, tileRestingTopPosition } from './layoutCalcs';

export interface DeviceMoves {
  /** Lifts the instrument from its tile and puts it back. */
  bounce(): void;
}

interface CalibrationDeviceImageProps extends AreaSize {
  ref?: Ref<DeviceMoves>;
  deviceModel: DeviceTypeId;
}

const riseMs = 500;
const holdMs = 250;
/**
 * A share of the height of the area: at a height of 400 the instrument rises by 80.
 */
const riseShare = 0.2;

/**
 * A model without a case of its own gets the brantix1 image.
 */
function imageOf(deviceModel: DeviceTypeId) {
  if (deviceModel === 'brantix_3') return Devices.brantix3;
  const hasCap = deviceModel === 'color_zephor_pro' || deviceModel === 'cz1v2';
  return hasCap ? Devices.colorZephorProCalibrateDark : Devices.brantix1CalibrationDark;
}

const move = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: riseMs, useNativeDriver: hasNativeDriver });

/** The instrument on the tile in the centre. */
export function CalibrationDeviceImage({ ref, deviceModel, width, height }: CalibrationDeviceImageProps) {
  /** 1 at the top of a bounce. */
  const [rise] = useState(() => new Animated.Value(0));
  useImperativeHandle(
    ref,
    () => ({
      // Up in 500 ms, held for 250, down in 500. The page moves the tiles from 500 to 1000 ms
      // after the start, so they have stopped before the instrument lands at 1250.
      bounce: () => Animated.sequence([move(rise, 1), Animated.delay(holdMs), move(rise, 0)]).start(),
    }),
    [rise],
  );

  const area = { width, height };
  const size = brantixImageSize(area, deviceModel);
  // How far the lower edge of the image reaches below the top of the tile: for a tile with a side
  // of 100 that is 60, or 58 for brantix_3.
  const overlap = (deviceModel === 'brantix_3' ? 0.58 : 0.6) * tileImageSize(area);
  return (
    <Animated.Image
      source={imageOf(deviceModel)}
      resizeMode="contain"
      style={[
        styles.device,
        {
          ...size,
          left: (width - size.width) / 2,
          top: tileRestingTopPosition(area) - size.height + overlap,
          transform: [{ translateY: Animated.multiply(rise, -riseShare * height) }],
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({ device: { position: 'absolute' } });
