/*
 * Draws the store pin, larger and in another colour when selected, and exports both measures so
 * that map and list can match it.
 */
import { Image } from 'react-native';
import { Features } from '@/res/Images';
import { scale } from '@/theme/scaling';

export const selectedStoreColor = '#E17000';

export const markerSide = (selected: boolean): number => scale(selected ? 42 : 36);

export const StoreMarker = ({ selected }: { selected: boolean }) => (
  <Image
    source={Features.maps.marker}
    resizeMode="contain"
    tintColor={selected ? selectedStoreColor : '#00B9E4'}
    style={{ width: markerSide(selected), height: markerSide(selected) }}
  />
);
