/*
 * Draws values as the slices of a ring and centres its children over the hole. The values are
 * first turned into angles, then the angles into paths around the middle of a square as wide as
 * the ring.
 */
import { arc, type PieArcDatum, pie } from 'd3-shape';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { G, Path } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';

interface Slice {
  value: number;
  /**
   * Also the key of the slice's path, so slices with a share need different colors.
   */
  color: string;
}

interface RingProps {
  slices: readonly Slice[];
  radius: number;
  innerRadius: number;
  /** Stands in its middle. */
  children?: ReactNode;
}

/** The shares of a whole, clockwise from the top. Grey when there is nothing to share. */
export function Ring({ slices, radius, innerRadius, children }: RingProps) {
  const hasShares = slices.some(({ value }) => value > 0);
  // A single slice of 1 fills the full circle.
  const shown = hasShares ? slices : [{ value: 1, color: themeProvider.colors.primary.border }];
  // Without a sort, slices keep the given order, not that of their size: values 1 and 3 give a
  // quarter, then three quarters.
  const shares = pie<Slice>()
    .sort(null)
    .value(({ value }) => value)([...shown]);
  const shapeOf = arc<PieArcDatum<Slice>>().innerRadius(innerRadius).outerRadius(radius);
  const size = 2 * radius;
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
        <G x={radius} y={radius}>
          {shares
            .filter(({ value }) => value > 0)
            .map((share) => (
              <Path key={share.data.color} d={shapeOf(share) ?? ''} fill={share.data.color} />
            ))}
        </G>
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: 'center', justifyContent: 'center' } });
