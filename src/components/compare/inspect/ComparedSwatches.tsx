/*
 * Draws the upper part of both comparison views: a row of two titles, a row of two swatches and a
 * card centered over them. Colors and completeness come from the delta helper, while the caller
 * supplies the titles, the sizes and the content of the card. Both rows are built from one list of
 * sides, so a title, its swatch and the line between the columns stay together.
 */
import type { ReactNode } from 'react';
import { type DimensionValue, StyleSheet, TouchableOpacity, View } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { DeleteIcon } from '@/ui/icons/IconSet';
import { getShadowedCardStyle } from '@/ui/shadows';
import { FittedText } from '@/ui/text/FittedText';
import { Text } from '@/ui/text/Text';
import type { CompareDeltaHelper } from '../CompareDeltaHelper';
import type { CompareRole } from '../current/sides';

interface ComparedSwatchesProps {
  deltaHelper: CompareDeltaHelper;
  /**
   * For the standard and the sample, in this order.
   */
  titles: readonly [string, string];
  /**
   * The height from which the swatches start, given as flexBasis: they grow into free space and
   * shrink where there is too little.
   */
  minHeight: number;
  /**
   * A percentage counts from the height of the swatches, as the card's layer fills them.
   */
  cardHeight: DimensionValue;
  /** Offers to take a color away. */
  onClear?: (role: CompareRole) => void;
  /** Stands on the card once there are two colors. */
  children: ReactNode;
}

/**
 * The order from left to right. The index of a role picks its title and, from the second on, adds
 * the dividing line.
 */
const roles = ['standard', 'sample'] as const;

/** Two colors as large as the page allows, under their titles, and a card on both that says how they compare. */
export function ComparedSwatches(props: ComparedSwatchesProps) {
  const { deltaHelper, titles, minHeight, cardHeight, onClear, children } = props;
  const { colors, textSizes } = themeProvider;
  const { card, primary } = colors;
  // Taken from the helper and not from the wrappers, so that the swatches show the colors as they
  // are compared.
  const labs = { standard: deltaHelper.standardLab, sample: deltaHelper.sampleLab };
  // A side without a color has no hex: its swatch is filled with the card's border color and gets
  // no clear button. The first side's divider is false, which React Native skips in a style list.
  const sides = roles.map((role, index) => ({
    role,
    title: titles[index],
    hex: labs[role]?.hex(),
    divider: index > 0 && { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: primary.border },
  }));
  // The card's layer covers both swatches and would catch the taps meant for the clear buttons,
  // hence its pointerEvents "none". This holds for the children as well, so nothing on the card
  // can be pressed.
  return (
    <>
      <View style={styles.row}>
        {sides.map(({ role, title, divider }) => (
          <View key={role} style={[styles.title, divider]}>
            <FittedText
              maxLines={1}
              style={[styles.titleText, { color: primary.content, fontSize: textSizes.massive }]}
            >
              {title}
            </FittedText>
          </View>
        ))}
      </View>
      <View style={[styles.row, styles.swatches, { flexBasis: minHeight }]}>
        {sides.map(({ role, hex, divider }) => (
          <View key={role} style={[styles.swatch, { backgroundColor: hex ?? card.border }, divider]}>
            {hex && onClear && (
              <TouchableOpacity
                accessibilityRole="button"
                accessibilityLabel={strings.buttons[`clear_${role}`]}
                onPress={() => onClear(role)}
                style={styles.clear}
              >
                <DeleteIcon size={32} color={contrastingHex(hex)} />
              </TouchableOpacity>
            )}
          </View>
        ))}
        <View pointerEvents="none" style={styles.cardPlace}>
          <View
            style={[
              getShadowedCardStyle(),
              styles.card,
              { height: cardHeight, backgroundColor: card.background },
            ]}
          >
            {deltaHelper.isComplete ? (
              children
            ) : (
              <Text center large fontWeight="600" color={card.content}>
                {strings.pelmont.scan_colors_to_compare}
              </Text>
            )}
          </View>
        </View>
      </View>
    </>
  );
}

/**
 * Being absolute, cardPlace takes no width from the row, and the two swatches share it in halves.
 */
const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row' },
  title: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: scale(8),
    paddingHorizontal: scale(6),
  },
  titleText: { fontWeight: 'bold', textAlign: 'center' },
  // On a small phone they give way, so that the buttons below stay in reach.
  swatches: { flexGrow: 1, flexShrink: 1 },
  swatch: { flex: 1, justifyContent: 'flex-end' },
  clear: { alignItems: 'center', paddingVertical: scale(10) },
  cardPlace: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '66%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(4),
    paddingVertical: scale(6),
    paddingHorizontal: scale(12),
  },
});
