/*
 * Finds the device type of a family and draws its picture whole within a square. Line drawings are
 * tinted in the content colour of the theme, so that they stand out from its background; other
 * pictures keep their own colours.
 */
import { Image } from 'react-native';
import { isLineDrawing } from '@/components/scanning/isLineDrawing';
import { useDeviceImageSource } from '@/components/scanning/useDeviceImageSource';
import { deviceTypeForFamily } from '@/qc/instruments/InstrumentFamily';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';

interface FamilyPictureProps {
  family: string;
  /**
   * The side of the square, already scaled.
   */
  size?: number;
}

/** An instrument of the family. */
export function FamilyPicture({ family, size = scale(28) }: FamilyPictureProps) {
  const source = useDeviceImageSource(deviceTypeForFamily(family));
  return (
    <Image
      source={source}
      resizeMode="contain"
      tintColor={isLineDrawing(source) ? themeProvider.colors.primary.content : undefined}
      style={{ width: size, height: size }}
    />
  );
}
