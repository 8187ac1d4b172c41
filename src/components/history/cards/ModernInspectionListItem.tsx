/*
 * Shows a comparison as a compact card, the standard on the left half and the sample on the right.
 * The helpers turn both wrappers into hex colors and a difference, and each side then gets a name
 * and a text color that reads on its own half. Between the names and the gloss gauges lies the
 * color difference. Frame, notes and deletion are left to the shared card.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { contrastingHex } from '@/color/contrastingHex';
import { isProduct } from '@/color/items/isProduct';
import { useHelpers } from '@/components/compare/useHelpers';
import type { InspectionResult } from '@/datastore/records/InspectionResult';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { AccuracyIndicator } from '@/ui/accuracy/AccuracyIndicator';
import { LinearGlossGauge } from '@/ui/color/gloss/LinearGlossGauge';
import { SimpleDeltaHelper } from '@/ui/color/SimpleDeltaHelper';
import { pictureOf } from '@/ui/pictureOf';
import { Text } from '@/ui/text/Text';
import type { HistoryCardProps } from '../HistoryPage';
import { deleteInspections, saveInspectionNotes } from '../records';
import { ModernCard } from './ModernCard';

/** Scans have no names of their own. */
const nameOf = ({ product }: ColorWrapper, otherwise: string): string =>
  (isProduct(product) && product?.name?.()) || otherwise;

export const ModernInspectionListItem = memo(function ModernInspectionListItem(
  props: HistoryCardProps<InspectionResult>,
) {
  const { standardWrapper, sampleWrapper, deltaE, extra_data } = props.item;
  // Has to come before the early return below, since React needs the same hooks in the same order
  // at every render. So it also runs when a wrapper is missing.
  const { cdh } = useHelpers({
    standard: standardWrapper,
    sample: sampleWrapper,
    deltaEType: deltaE.type,
  });
  // With a color missing on either side there is nothing to compare, and the row stays empty.
  if (!standardWrapper?.selectedColor() || !sampleWrapper?.selectedColor()) return null;

  const { pelmont, inspection } = strings;
  // The key comes from the fallback label and not from the name, because both sides may show the
  // same product.
  const [standard, sample] = [
    { hex: cdh.standardHex, wrapper: standardWrapper, otherwise: pelmont.color_1 },
    { hex: cdh.sampleHex, wrapper: sampleWrapper, otherwise: pelmont.color_2 },
  ].map((side) => ({
    ...side,
    key: side.otherwise,
    conHex: contrastingHex(side.hex),
    name: nameOf(side.wrapper, side.otherwise),
  }));
  const sides = [standard, sample];
  // Gloss on one side is enough to show the gauges for both.
  const hasGloss = sides.some(({ wrapper }) => wrapper.selectedColor()?.gloss);
  return (
    <ModernCard
      {...props}
      isCompact
      hexes={[standard.hex, sample.hex]}
      tint={standard.conHex}
      lastTint={sample.conHex}
      notes={extra_data.notes ?? ''}
      saveNotes={saveInspectionNotes}
      deleteQuestion={{
        title: inspection.delete_comparison,
        message: inspection.delete_comparison_confirm,
      }}
      deleteItem={(deleted) => deleteInspections([deleted])}
    >
      <View style={styles.halves}>
        {sides.map(({ key, name, conHex }) => (
          <Text key={key} bold numberOfLines={2} textSize={scale(13)} color={conHex} style={styles.half}>
            {name}
          </Text>
        ))}
      </View>
      <View
        {...pictureOf([new SimpleDeltaHelper(cdh.deltaE).titleText])}
        style={[styles.difference, { backgroundColor: `${standard.conHex}20` }]}
      >
        <AccuracyIndicator asColorMatch deltaE={cdh.deltaE} circleRadius={9} />
      </View>
      {hasGloss && (
        <View style={styles.halves}>
          {sides.map(({ key, wrapper, hex, conHex }) => (
            <View key={key} style={styles.half}>
              <LinearGlossGauge compact wrapper={wrapper} tintColor={conHex} fillColor={hex} />
            </View>
          ))}
        </View>
      )}
    </ModernCard>
  );
});

/**
 * The gap is twice the card's side padding of 12, which keeps each text on its own color. On a
 * card 300 wide the halves run from 12 to 138 and from 162 to 288, each 12 away from the middle at
 * 150.
 */
const styles = StyleSheet.create({
  halves: { flexDirection: 'row', gap: scale(24) },
  half: { flex: 1 },
  difference: { marginHorizontal: scale(18), paddingHorizontal: scale(8), borderRadius: scale(8) },
});
