import type { ImageSourcePropType } from 'react-native';
import { Connection, Devices } from '@/res/Images';

const lineDrawings = new Set<ImageSourcePropType>([
  Connection.colorZephor2,
  Connection.zephorLineBasic,
  Connection.brantixLineBasic,
  Devices.cz1v2,
  Devices.tolvaneLine,
  Devices.vandrelMatchProLine,
]);

/** Drawings of black lines need the color of the text around them; pictures of instruments keep their own. */
export const isLineDrawing = (source: ImageSourcePropType): boolean => lineDrawings.has(source);
