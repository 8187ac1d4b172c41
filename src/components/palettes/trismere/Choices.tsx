/*
 * Draws a labelled group of radio buttons from a list of words. It holds no state: the caller
 * passes the chosen word and gets the pressed one through choose, and the mark moves when the
 * caller passes the new word back. The words serve as value, key and visible text at once, so they
 * must differ from one another.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface ChoicesProps<Choice extends string> {
  label: string;
  choices: readonly Choice[];
  chosen: Choice;
  disabled: boolean;
  choose: (choice: Choice) => void;
}

/** A few words of which one holds. */
export function Choices<Choice extends string>(props: ChoicesProps<Choice>) {
  const { label, choices, chosen, disabled, choose } = props;
  const { primary, primaryButton } = themeProvider.colors;
  return (
    <View>
      <Text primary bold medium>
        {label}
      </Text>
      <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.choices}>
        {choices.map((choice) => {
          const isChosen = choice === chosen;
          // The chosen word takes the colors of the primary button and the others those of the
          // page, so background and text always change together.
          const { background, content } = isChosen ? primaryButton : primary;
          return (
            <Pressable
              key={choice}
              accessibilityRole="radio"
              aria-checked={isChosen}
              aria-disabled={disabled}
              disabled={disabled}
              onPress={() => choose(choice)}
              style={[styles.choice, { backgroundColor: background, borderColor: primary.contentSubtle }]}
            >
              <Text medium center color={content} numberOfLines={1}>
                {choice}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Three choices take 90% of a row and leave 10% for the two gaps; a fourth would need 120% and
 * wraps. flexGrow then lets the choices of a row share what is left, so a last row with two of
 * them is filled as well.
 */
const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8), marginTop: verticalScale(6) },
  choice: {
    flexBasis: '30%',
    flexGrow: 1,
    minHeight: verticalScale(44),
    justifyContent: 'center',
    paddingHorizontal: scale(6),
    borderWidth: 1,
    borderRadius: scale(8),
  },
});
