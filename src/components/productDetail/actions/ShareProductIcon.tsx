import Ionicons from '@expo/vector-icons/Ionicons';
import type { ColorValue } from 'react-native';

export const ShareProductIcon = ({ color, size }: { color?: ColorValue; size?: number }) => (
  <Ionicons name="share-outline" size={size} color={color} />
);
