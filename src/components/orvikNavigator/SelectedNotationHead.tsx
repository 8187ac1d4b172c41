/*
 * Shows the selected notation as a coloured bar with its controls and an arrow, and passes the
 * notation to OrvikMatch when the bar is pressed. During a preview the controls show the previewed
 * notation, while the bar, the arrow's colour and the press stay with the selected one. So a press
 * never searches for a colour that is only being previewed.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { getTextColorFromBackgroundColorNotation } from '@/color-science/orvik/orvikDisplayColor';
import { scale } from '@/theme/scaling';
import { ColorNotationManipulator } from '@/ui/color/ColorNotationManipulator';
import { ColorNotationComponent } from './ColorNotationComponent';
import { OrvikMatch } from './OrvikMatch';
import { useOrvikSelection } from './useOrvikSelection';

/**
 * OrvikNavigator also reckons with this height to place its preview swatch, so a change here moves
 * the swatch along with the edge of the head.
 */
export const headHeight = 120;

/** The selected notation in its colour. A press looks for products like it. */
export function SelectedNotationHead() {
  const navigation = useNavigation();
  const { selected, preview } = useOrvikSelection();
  // Nothing is selected yet, so there is no colour to paint and nothing to search for.
  if (!selected) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={selected.orvik.notation}
      onPress={() => void OrvikMatch({ navigation, selectedColorNotation: selected.orvik })}
    >
      <ColorNotationComponent colorNotation={selected} style={styles.head}>
        <View style={styles.notation}>
          <ColorNotationManipulator selectedColorNotation={preview ?? selected} background={selected} />
        </View>
        <FontAwesome
          name="angle-right"
          size={scale(45)}
          color={getTextColorFromBackgroundColorNotation(selected)}
        />
      </ColorNotationComponent>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  head: {
    width: '100%',
    height: headHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scale(12),
  },
  notation: { flex: 1 },
});
