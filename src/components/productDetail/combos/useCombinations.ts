import { useEffect, useEffectEvent, useState } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { FoundProduct } from '../similar/findProducts';
import type { CoordType } from './coordTypes';
import { fetchCoordTypeColors } from './fetchCoordTypeColors';

/** The products of a harmony; those of the last one until they are found. */
export function useCombinations(wrapper: ColorWrapper, type: CoordType, filters: FilterDescriptor[]) {
  const [colors, setColors] = useState<FoundProduct[]>();
  const ask = useEffectEvent(async () => {
    const color = wrapper.selectedColor();
    return color ? fetchCoordTypeColors(color, type, filters) : [];
  });
  const question = JSON.stringify([
    type.key,
    wrapper.product?.uuid,
    wrapper.selectedIndex,
    ...filters.map(({ k, v }) => [k, v]),
  ]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each question is asked once.
  useEffect(() => {
    let isCurrent = true;
    ask().then(
      (found) => isCurrent && setColors(found),
      () => isCurrent && setColors((before = []) => before),
    );
    return () => {
      isCurrent = false;
    };
  }, [question]);
  return colors;
}
