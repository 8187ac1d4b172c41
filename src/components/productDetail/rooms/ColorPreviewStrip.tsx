import { useEffect, useState } from 'react';
import { FlatList, Image, View, type ViewStyle } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { useComponentSize } from '@/ui/useComponentSize';
import { ColorPreviewImage } from './ColorPreviewImage';
import { colorPreviewImageURI } from './colorPreviewImageURI';

/** The last room comes first. */
const rooms = Array.from({ length: 25 }, (_, place) => 24 - place);
const loadedAtFirst = 2;
const fetchedAtFirst = 5;
const fetchedAhead = 3;

const cardShare = 0.75;

function fetchAhead(color: string, from: number, count: number): void {
  for (const index of rooms.slice(from, from + count)) {
    // Whatever fails here is loaded when its turn comes.
    Image.prefetch(colorPreviewImageURI({ index, color })).catch(() => {});
  }
}

/** Rooms painted in a color. They load one after the other, as each takes the service a while. */
export const ColorPreviewStrip = ({ wrapper }: { wrapper?: ColorWrapper | null }) =>
  wrapper ? <Rooms wrapper={wrapper} /> : null;

function Rooms({ wrapper }: { wrapper: ColorWrapper }) {
  const { hex } = useProductColor(wrapper);
  const [size, onLayout] = useComponentSize();
  const [ended, setEnded] = useState<ReadonlySet<number>>(new Set());
  const loadable = ended.size + loadedAtFirst;

  useEffect(() => fetchAhead(hex, 0, fetchedAtFirst), [hex]);
  useEffect(() => {
    if (loadable > loadedAtFirst) fetchAhead(hex, loadable, fetchedAhead);
  }, [hex, loadable]);

  const width = size?.width ?? 0;
  const cardWidth = cardShare * width;
  const margin = (width - cardWidth) / 2;
  return (
    <View onLayout={onLayout}>
      {size && (
        <FlatList
          horizontal
          data={rooms}
          keyExtractor={String}
          renderItem={({ item: room, index: place }) => (
            <ColorPreviewImage
              color={hex}
              index={room}
              width={cardWidth}
              canLoad={place < loadable}
              onLoaded={(index) => setEnded((before) => new Set(before).add(index))}
            />
          )}
          pagingEnabled
          snapToOffsets={rooms.map((_, place) => place * cardWidth - margin)}
          decelerationRate="fast"
          bounces={false}
          showsHorizontalScrollIndicator={false}
          style={browserMargin(margin)}
        />
      )}
    </View>
  );
}

/** Browsers know no offsets: they lay the edge of a card at that of the strip. */
const browserMargin = (margin: number) => ({ scrollPaddingLeft: margin }) as ViewStyle;
