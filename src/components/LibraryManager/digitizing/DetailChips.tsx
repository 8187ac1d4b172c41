/*
 * Shows one square for each colour of a product in a row that scrolls sideways. The parent holds
 * the chosen key and learns of taps through onPress; the row scrolls by itself whenever the chosen
 * colour changes place. Blank colours are shown hatched.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import type { ProductCompositionDetail } from '@/datastore/library/ProductCompositionDetail';
import { scale } from '@/theme/scaling';
import { ColorView } from './ColorView';

interface DetailChipsProps {
  details: readonly ProductCompositionDetail[];
  /** The key of the chosen one, which is kept in sight. */
  selected?: string;
  onPress: (key: string) => void;
}

/**
 * Size and gap are used both for the layout and for the scroll offset, so the two stay in step.
 */
const size = scale(32);
const gap = scale(8);

/** The colours of a product, to choose from. */
export function DetailChips({ details, selected, onPress }: DetailChipsProps) {
  const row = useRef<ScrollViewInstance>(null);
  const place = details.findIndex(({ key }) => key === selected);
  // Leaves two chips in sight before the chosen one: at a scale of 1, place 5 scrolls to (5 - 2) *
  // (32 + 8) = 120.
  useEffect(() => {
    // A new chip has to be there first.
    const timer = setTimeout(() => row.current?.scrollTo({ x: (place - 2) * (size + gap) }), 50);
    // Drops a scroll still waiting when the choice changes again or the row goes away.
    return () => clearTimeout(timer);
  }, [place]);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.chips}
    >
      {details.map(({ key, hex, isBlankDetail }, index) => (
        <ColorView
          key={key}
          hex={isBlankDetail ? undefined : hex}
          size={size}
          selected={key === selected}
          accessibilityLabel={`${index + 1} / ${details.length}`}
          onPress={() => onPress(key)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ chips: { gap, paddingVertical: scale(6) } });
