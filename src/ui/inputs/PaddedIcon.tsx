import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { scale } from '@/theme/scaling';

export type PaddedIconProps = ComponentProps<typeof FontAwesome>;

const padding = scale(6);

/** Equally wide for every glyph, so that the texts of fields below one another begin at one line. */
export const PaddedIcon = ({ size = 12, style, ...props }: PaddedIconProps) => (
  <FontAwesome {...props} size={size} style={[styles.icon, { minWidth: size + 2 * padding }, style]} />
);

const styles = StyleSheet.create({ icon: { paddingHorizontal: padding, textAlign: 'center' } });
