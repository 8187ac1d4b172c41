import { settings } from '@/platform/settings';

interface ColorPreview {
  /** The number of the room, from 0 to 24. */
  index: number;
  /** As "#RRGGBB". */
  color: string;
  /** In pixels. */
  width?: number;
}

/** The picture of a room that is painted in a color. */
export const colorPreviewImageURI = ({ index, color, width = 500 }: ColorPreview): string =>
  `${settings.roomPreviewsUrl}/?format=png&width=${width}&cat=rooms&id=${index}&color=${color.replace('#', '')}`;
