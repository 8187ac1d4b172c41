/*
 * Lists the notations that share one component, such as the hue, with the notation of the given
 * color. The chosen key picks both the chip and the component that findRelatedColors compares, and
 * each notation found is then looked up as a product and drawn as a row. Rows are added in
 * portions by useGrowingCount, so a long list need not be drawn in one go.
 */
import { useState } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { getNotationForOrvikColor } from '@/color/orvik/getNotationForOrvikColor';
import type { OrvikColorNotation } from '@/color-science/orvik/orvikData';
import { strings } from '@/i18n/strings';
import { getProductForNotation } from '@/search/orvik/productForNotation';
import { ThemedAttrHelper } from '@/search/ThemedAttrHelper';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { useOpenFoundProduct } from '../useOpenFoundProduct';
import { findRelatedColors } from './findRelatedColors';
import { NoRelatedColors } from './NoRelatedColors';
import { RelatedColorItem } from './RelatedColorItem';
import { TypeChips } from './TypeChips';
import { useGrowingCount } from './useGrowingCount';

const relationTypes = () => {
  const { orvik } = strings;
  return [
    { key: 'blackness', shortLabel: 'S', label: orvik.related_in_blackness },
    { key: 'chromaticness', shortLabel: 'C', label: orvik.related_in_chromaticness },
    { key: 'hue', shortLabel: 'H', label: orvik.related_in_hue },
    { key: 'whiteness', shortLabel: 'W', label: orvik.related_in_whiteness },
  ] as const;
};

/** Colors that have something in common with one of the Orvik notation. */
export function OrvikColorCombos({ wrapper }: { wrapper?: ColorWrapper | null }) {
  const types = relationTypes();
  // The key is kept and not the type object, since relationTypes makes new objects on each render.
  const [selectedKey, setSelectedKey] = useState<(typeof types)[number]['key']>('blackness');
  const selectedType = types.find(({ key }) => key === selectedKey) ?? types[0];
  const notation = getNotationForOrvikColor(wrapper?.product);
  // Without a notation the list is empty, which leads to NoRelatedColors.
  const related = notation ? findRelatedColors(selectedKey, notation) : [];
  return (
    <>
      <TypeChips
        types={types}
        selectedType={selectedType}
        setSelectedType={({ key }) => setSelectedKey(key)}
      />
      {related.length > 0 ? (
        <>
          <SectionHeader title={selectedType.label} />
          <RelatedColorsList key={selectedKey} notations={related} />
        </>
      ) : (
        <NoRelatedColors />
      )}
    </>
  );
}

/**
 * Of 45 notations 20 are drawn first, then 40, then 45. The key given by the parent remounts this
 * list when the relation changes, so the count starts at 20 again.
 */
const RelatedColorsList = ({ notations }: { notations: readonly OrvikColorNotation[] }) =>
  notations
    .slice(0, useGrowingCount(notations.length))
    .map((notation) => <RelatedNotation key={notation.orvik.notation} notation={notation} />);

function RelatedNotation({ notation }: { notation: OrvikColorNotation }) {
  const open = useOpenFoundProduct();
  const color = getProductForNotation(notation)?.asWrapper();
  // Such a notation gets no row, though it counts toward the portions. The hook above has to run
  // before this return.
  if (!color) return null;
  const lines = new ThemedAttrHelper(color.product).displayStrings(['{vendor} • {code}', 'name']);
  // Empty lines are dropped, so the name moves up to be the title if the first line is empty.
  return <RelatedColorItem color={color} lines={lines.filter(Boolean)} onPress={() => open(color)} />;
}
