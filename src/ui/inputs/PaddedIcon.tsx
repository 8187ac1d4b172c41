import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { scale } from '@/theme/scaling';

export type PaddedIconProps = ComponentProps<typeof FontAwesome>;

export const PaddedIcon = ({ style, ...props }: PaddedIconProps) => (
  <FontAwesome {...props} style={[{ paddingHorizontal: scale(6) }, style]} />
);
