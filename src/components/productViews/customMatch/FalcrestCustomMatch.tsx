/*
 * Draws a tile in the colour of a search result, and a press on it sends the request for a custom
 * match. The tile keeps no state and shows no progress or outcome; it hands its three props to the
 * request as they are.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { scale } from '@/theme/scaling';
import { Text } from '@/ui/text/Text';
import { requestFalcrestCustomMatch } from './requestFalcrestCustomMatch';

interface FalcrestCustomMatchProps {
  /**
   * The custom colour that is asked for. It also paints the tile.
   */
  searchResult: ProductSearchResult;
  /** The colour being matched. */
  searchWrapper: ColorWrapper | null;
  /** The second is the closest standard colour. */
  allResults: readonly ProductSearchResult[];
}

/** Stands in the place of a colour that can only be had on request. */
export function FalcrestCustomMatch({ searchResult, searchWrapper, allResults }: FalcrestCustomMatchProps) {
  // Both come from the same colour: hex fills the tile, and conHex is used for the text and the
  // arrow.
  const { hex, conHex } = useProductColor(searchResult);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => requestFalcrestCustomMatch(searchResult, searchWrapper, allResults)}
      style={[styles.tile, { backgroundColor: hex }]}
    >
      <Text bold large textAlign="left" color={conHex} style={styles.title}>
        Request Custom Match
      </Text>
      <FontAwesome name="angle-right" size={scale(30)} color={conHex} />
    </Pressable>
  );
}

/**
 * The title takes the free width, which keeps the arrow at the right edge.
 */
const styles = StyleSheet.create({
  tile: {
    width: '95%',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: scale(8),
    padding: scale(8),
    borderRadius: scale(8),
  },
  title: { flex: 1 },
});
