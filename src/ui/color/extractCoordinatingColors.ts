/*
 * Turns the hue of a color by fixed angles and returns each harmony with its translated name and
 * its icon.
 */
import type { ImageSourcePropType } from 'react-native';
import type { Lab, Lch } from '@/color-science/Lab';
import { strings } from '@/i18n/strings';
import { Coord } from '@/res/Images';

export interface CoordinatingColors {
  name: string;
  values: Lch[];
  icon: ImageSourcePropType;
}

/** The five harmonies of a color. */
export function extractCoordinatingColors(lab: Lab): CoordinatingColors[] {
  const { complementary, triadic, analogous, tetradic, split_complementary } = strings.color_sensor;
  // The values keep the order of the angles and leave out the color itself, so a triadic harmony
  // has two values. For a hue of 20, the tetradic angles 90, -90 and 180 give 110, 290 and 200.
  const harmony = (name: string, icon: ImageSourcePropType, ...degrees: number[]) => ({
    name,
    values: degrees.map((angle) => lab.rotateHue(angle).toLCH()),
    icon,
  });
  return [
    harmony(complementary, Coord.complementary, 180),
    harmony(triadic, Coord.triadic, 120, -120),
    harmony(analogous, Coord.analogous, 30, -30),
    harmony(tetradic, Coord.tetradic, 90, -90, 180),
    harmony(split_complementary, Coord.splitComplementary, 150, -150),
  ];
}
