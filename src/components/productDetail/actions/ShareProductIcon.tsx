/*
 * Draws the outlined share icon in the given colour and size.
 */
import Ionicons from '@expo/vector-icons/Ionicons';

export const ShareProductIcon = ({ color, size }: { color?: string; size?: number }) => (
  <Ionicons name="share-outline" size={size} color={color} />
);
