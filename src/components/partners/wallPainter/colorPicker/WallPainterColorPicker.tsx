/*
 * Offers colors in a panel that slides up over the lower part of the painter. The typed text goes
 * to `usePickableColors`, which returns the cards to list and the state of the product search. A
 * press on a card reports its color and then closes the panel. The panel exists only while it is
 * visible, so its text and its motion start afresh with each opening.
 */
import { useEffect, useState } from 'react';
import { Animated, FlatList, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { failureWords } from '@/components/productViews/failureWords';
import { strings } from '@/i18n/strings';
import { keyboard } from '@/platform/keyboard';
import type { SearchOutcome } from '@/search/SearchOutcome';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { TextField } from '@/ui/inputs/TextField';
import { TapArea } from '@/ui/TapArea';
import { Text } from '@/ui/text/Text';
import { useModalBackKey } from '@/ui/useModalBackKey';
import { ColorCard } from './ColorCard';
import { usePickableColors } from './usePickableColors';

interface ColorPanelProps {
  /**
   * The name is left out when the card has nothing but its hex value to show.
   */
  onSelectColor: (hex: string, name?: string) => void;
  onClose: () => void;
}

/** Each opening begins without a search. */
export const WallPainterColorPicker = ({ visible, ...props }: ColorPanelProps & { visible: boolean }) =>
  visible ? <ColorPanel {...props} /> : null;

/**
 * White at about 65%, for hints and notes on the dark panel.
 */
const subtle = '#FFFFFFA6';

function ColorPanel({ onSelectColor, onClose }: ColorPanelProps) {
  const { bottom } = useSafeAreaInsets();
  const [text, setText] = useState('');
  // `search` is missing while the text is too short to search with, so an empty list then carries
  // no note. `FlatList` takes the `key` of each color for its cells, which is why it is split off
  // before the rest goes to the card.
  const { colors, hasText, search } = usePickableColors(text);
  const { choose_color, color_picker_description, search_colors } = strings.wall_painter;
  // Lasts as long as the panel is mounted, as the hook is called here and not in the wrapper that
  // is always rendered.
  useModalBackKey(onClose);

  return (
    <Animated.View style={[styles.panel, { transform: [{ translateY: useSlide() }] }]}>
      <TapArea onPress={keyboard.dismiss} style={styles.fill}>
        <View style={styles.header}>
          <View style={styles.fill}>
            <Text bold huge color="#FFFFFF">
              {choose_color}
            </Text>
            {!hasText && (
              <Text medium color={subtle}>
                {color_picker_description}
              </Text>
            )}
          </View>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={strings.buttons.close}
            onPress={onClose}
            style={styles.close}
          >
            <Text huge color="#FFFFFF">
              ✕
            </Text>
          </Pressable>
        </View>
        <View style={styles.search}>
          <TextField
            value={text}
            onChangeText={setText}
            placeholder={search_colors}
            placeholderTextColor={subtle}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="search"
            style={[styles.field, { fontSize: themeProvider.textSizes.medium }]}
          />
          {search?.state === 'searching' && <ActivityIndicator size="small" color="#FFFFFF" />}
        </View>
        <FlatList
          data={colors}
          numColumns={2}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          columnWrapperStyle={styles.row}
          ListEmptyComponent={
            <Text medium center color={subtle}>
              {search && noteOn(search)}
            </Text>
          }
          contentContainerStyle={[styles.list, { paddingBottom: bottom + verticalScale(16) }]}
          renderItem={({ item: { key: _, ...color } }) => (
            <ColorCard
              {...color}
              onPress={() => {
                // A title equal to the hex value is no name: '#4A90D9' titled '#4A90D9' passes
                // undefined, while one titled 'Sky' passes 'Sky'.
                onSelectColor(color.hex, color.title === color.hex ? undefined : color.title);
                // Comes after the choice, as it makes the parent unmount this panel.
                onClose();
              }}
            />
          )}
        />
      </TapArea>
    </Animated.View>
  );
}

/** Why there is nothing to choose. */
function noteOn(search: SearchOutcome<unknown>): string | undefined {
  // The spinner in the search field already tells this.
  if (search.state === 'searching') return undefined;
  // Shown only from an empty list, so here neither the user's colors nor the products match.
  if (search.state === 'found') return strings.common.nothing_found;
  // A failure without a text of its own is told by its title. The user's matching colors are still
  // listed after a failure, and then this note doesn't appear.
  const { title, text = title } = failureWords(search.error);
  return text;
}

/** From below into its place. */
function useSlide(): Animated.Value {
  // Kept in state so that each render of the panel, as with each typed letter, gets the same
  // value; a new one would throw the panel down again. 300 is the distance below its place where
  // it starts.
  const [offset] = useState(() => new Animated.Value(300));
  // Starts after the first render, which has already put the panel at its lower position.
  useEffect(() => {
    const motion = Animated.timing(offset, { toValue: 0, duration: 250, useNativeDriver: false });
    motion.start();
    // Ends the motion if the panel is closed within its 250 ms.
    return () => motion.stop();
  }, [offset]);
  // Stable from the first render on, so it can stand straight in the transform; the motion changes
  // the value without rendering the panel again.
  return offset;
}

/**
 * The panel takes 55% of the height, which leaves the photo in view above it, and clips its
 * content to the rounded corners. `minWidth: 0` lets the field shrink beside the spinner.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: '55%',
    borderTopLeftRadius: scale(20),
    borderTopRightRadius: scale(20),
    backgroundColor: '#1C1C1E',
    overflow: 'hidden',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingLeft: scale(16),
    paddingTop: verticalScale(14),
  },
  close: { width: 48, height: 44, alignItems: 'center' },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginHorizontal: scale(16),
    marginVertical: verticalScale(8),
    paddingHorizontal: scale(12),
    borderRadius: scale(10),
    backgroundColor: '#FFFFFF1F',
  },
  field: { flex: 1, minWidth: 0, height: '100%', paddingVertical: 0, color: '#FFFFFF' },
  row: { gap: scale(8) },
  list: { gap: scale(8), paddingHorizontal: scale(16) },
});
