/*
 * Draws two picture tiles as a radio group. It keeps no choice of its own: a press reports the
 * tile's index, and the parent hands it back as selectedIndex.
 */
import { ImageBackground, Pressable, StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

export interface PictureChoice {
  imageSource: string;
  /**
   * Also serves as the React key, so the two choices need different texts.
   */
  text: string;
}

export interface SelectorProps {
  left: PictureChoice;
  right: PictureChoice;
  /**
   * 0 is left and 1 is right; with another number neither tile is marked.
   */
  selectedIndex: number;
  onSelect: (index: number) => void;
}

/** Two pictures, of which one is chosen. */
export const Selector = ({ left, right, selectedIndex, onSelect }: SelectorProps) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {[left, right].map((choice, index) => (
      <Tile
        key={choice.text}
        choice={choice}
        isSelected={index === selectedIndex}
        onPress={() => onSelect(index)}
      />
    ))}
  </View>
);

interface TileProps {
  choice: PictureChoice;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The border keeps its width and merely turns transparent, so the picture does not change size
 * when the choice moves. The fading to a quarter is set on the image alone, which leaves the
 * caption of the other tile fully legible.
 */
function Tile({ choice: { imageSource, text }, isSelected, onPress }: TileProps) {
  const { background, content } = themeProvider.colors.darkBackground;
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.tile, { borderColor: isSelected ? background : 'transparent' }]}
    >
      <ImageBackground
        source={{ uri: imageSource }}
        imageStyle={{ opacity: isSelected ? 1 : 0.25 }}
        style={styles.picture}
      >
        <Text bold large center color={content} style={styles.caption}>
          {text}
        </Text>
      </ImageBackground>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', height: scale(70) },
  tile: { flex: 1, borderWidth: scale(3) },
  picture: { flex: 1, justifyContent: 'center' },
  caption: { textShadowColor: '#000000AA', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 3 },
});
