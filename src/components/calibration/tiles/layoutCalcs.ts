import { ratios } from './calibrationLayoutKit';

/** The place of instrument and tiles. */
export interface AreaSize {
  width: number;
  height: number;
}

const brantix3Share = { width: 0.5, height: 0.4 };
const widthToHeight = 0.8;

/** Points from the top of the area. */
export const tileRestingTopPosition = (area: AreaSize): number => 0.8 * area.height - tileImageSize(area) / 2;

/** The side of a tile, which is square. */
export const tileImageSize = ({ height }: AreaSize): number => height * ratios.device * ratios.tile;

export function brantixImageSize({ width, height }: AreaSize, deviceModel: string): AreaSize {
  if (deviceModel === 'brantix_3')
    return { width: width * brantix3Share.width, height: height * brantix3Share.height };
  const deviceHeight = height * ratios.device;
  return { width: deviceHeight * widthToHeight, height: deviceHeight };
}
