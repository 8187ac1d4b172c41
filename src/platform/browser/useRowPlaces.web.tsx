import { type ComponentProps, type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { createRowHeights } from './rowHeights';
import type { UseRowPlaces } from './useRowPlaces.types';

type RowPlaces = ReturnType<UseRowPlaces>;
type RowProps = ComponentProps<NonNullable<RowPlaces['CellRendererComponent']>>;

function createRowPlaces(): RowPlaces {
  const heights = createRowHeights();

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each list, whose heights it notes
  const Row: ComponentType<RowProps> = ({ index, style, onFocusCapture, children }) => {
    const [height, setHeight] = useState<number>();
    useEffect(() => {
      if (height !== undefined) heights.note(index, height);
    }, [index, height]);
    return (
      <View
        style={style}
        onFocusCapture={onFocusCapture}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {children}
      </View>
    );
  };

  return {
    CellRendererComponent: Row,
    getItemLayout: (_sections, index) => ({ index, ...heights.placeOf(index) }),
  };
}

/**
 * Browsers tell a list of a row that has grown, but not of those that it pushes down. With outdated places a list may
 * find no row where its drawn part should end, and then draws all. Places that follow from the heights always fit.
 */
export const useRowPlaces: UseRowPlaces = () => useState(createRowPlaces)[0];
