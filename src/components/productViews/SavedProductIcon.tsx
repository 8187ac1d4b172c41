/*
 * Draws one FontAwesome glyph, a filled heart by default, or nothing when show is false.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';

/**
 * The values are glyph names. The outlined form is made by adding "-o", as in heart-o, so a new
 * value needs both glyphs in the font.
 */
export enum SavedProductIconType {
  heart = 'heart',
  bookmark = 'bookmark',
}

interface SavedProductIconProps {
  iconType?: SavedProductIconType;
  color?: string;
  size?: number;
  filled?: boolean;
  show?: boolean;
}

/** Marks a colour that the user has saved. */
export const SavedProductIcon = ({
  iconType = SavedProductIconType.heart,
  color,
  size,
  filled = true,
  show = true,
}: SavedProductIconProps) =>
  show ? <FontAwesome name={filled ? iconType : `${iconType}-o`} size={size} color={color} /> : null;
