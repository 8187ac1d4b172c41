/*
 * Finds the notation of an Orvik product, lists the colors related to it by the selected type and
 * opens the product of a pressed row. The list is worked out during drawing from the notation and
 * the type, so the type is the only state. A product without a notation leads to the same message
 * as a search without results.
 */
import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getNotationForOrvikColor } from '@/color/orvik/getNotationForOrvikColor';
import { strings } from '@/i18n/strings';
import { getProductForNotation } from '@/search/orvik/productForNotation';
import { verticalScale } from '@/theme/scaling';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { Text } from '@/ui/text/Text';
import { useSafeNavPush } from '../useSafeNavPush';
import { OrvikComboTypeSelector } from './OrvikComboTypeSelector';
import { OrvikRelatedColorItem } from './OrvikRelatedColorItem';
import { findRelatedColors, OrvikRelatedColorsType, relatedColorTypeDescription } from './relatedColors';

/** About as many as a screen shows. */
const firstRows = 12;

/** The notations that agree with that of an Orvik product in the part which the user chooses. */
export function OrvikColorCombos({ wrapper }: { wrapper?: ColorWrapper | null }) {
  const [selectedType, setSelectedType] = useState<OrvikRelatedColorsType>(OrvikRelatedColorsType.S);
  const push = useSafeNavPush();
  const notation = getNotationForOrvikColor(wrapper?.product);
  const colors = notation ? findRelatedColors(selectedType, notation) : [];
  // The rest follows without holding up the tab.
  const shownColors = useDeferredValue(colors, colors.slice(0, firstRows));
  // Header and message go by the full list, the rows by the deferred one. With 40 colors the first
  // drawing shows 12 rows and a later one all 40. The short list serves only that first drawing:
  // after a change of type the former rows stay until the new ones are ready. Notations are the
  // keys, so they must be unique within a list. The product is looked up on the press, not for
  // each row.
  return (
    <View style={styles.tab}>
      <OrvikComboTypeSelector selectedType={selectedType} setSelectedType={setSelectedType} />
      {colors.length > 0 ? (
        <SectionHeader title={relatedColorTypeDescription(selectedType)} />
      ) : (
        <Text primary huge center>
          {strings.orvik.no_related_colors}
        </Text>
      )}
      {shownColors.map((color) => (
        <OrvikRelatedColorItem
          key={color.orvik.notation}
          color={color}
          onPress={() =>
            push('ProductDetailPush', { standardWrapper: getProductForNotation(color)?.asWrapper() })
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // The buttons of the page float above its end.
  tab: { width: '100%', paddingTop: verticalScale(12), paddingBottom: verticalScale(228) },
});
