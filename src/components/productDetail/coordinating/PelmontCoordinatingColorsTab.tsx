import { useEffect, useState } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { pelmontColorLookup } from '@/edition-features/pelmontCatalogue/pelmontColorLookup';
import { strings } from '@/i18n/strings';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { SectionHeader } from '@/ui/lists/SectionHeader';
import { ColorPreviewStrip } from '../rooms/ColorPreviewStrip';
import type { FoundProduct } from '../similar/findProducts';
import { SimilarColors } from '../similar/SimilarColors';
import { CoordinatingColors } from './CoordinatingColors';

type Colors = readonly (FoundProduct | null)[];

const waitingFor = (count: number): Colors => Array(count).fill(null);

const productsOf = (results: readonly ProductSearchResult[]): Colors =>
  results.map(({ productWithSelectedColor }) => productWithSelectedColor);

/** What the firm's catalogue says of a color; another color keeps what is shown until its own has come. */
function useCatalogueColors(wrapper?: ColorWrapper | null) {
  const [coordinating, setCoordinating] = useState(() => waitingFor(3));
  const [similar, setSimilar] = useState(() => waitingFor(6));
  const [strip, setStrip] = useState<{ name: string; colors: Colors } | null>(() => ({
    name: '',
    colors: waitingFor(7),
  }));

  useEffect(() => {
    if (!wrapper) return undefined;
    let isCurrent = true;
    const load = <Answer,>(request: Promise<Answer>, show: (answer: Answer) => void) => {
      request.then(
        (answer) => isCurrent && show(answer),
        () => {}, // What is shown stays.
      );
    };
    load(pelmontColorLookup.fetchCoordinatingColors({ wrapper }), (found) =>
      setCoordinating(productsOf(found)),
    );
    load(pelmontColorLookup.fetchSimilarColors({ wrapper }), (found) => setSimilar(productsOf(found)));
    load(pelmontColorLookup.fetchColorStripColors({ wrapper }), (found) =>
      setStrip(found && { name: found.colorStrip, colors: productsOf(found.colors) }),
    );
    return () => {
      isCurrent = false;
    };
  }, [wrapper]);
  return { coordinating, similar, strip };
}

/** The firm's own advice on what goes with a color, and rooms painted in it. */
export function PelmontCoordinatingColorsTab({ wrapper }: { wrapper?: ColorWrapper | null }) {
  const { coordinating, similar, strip } = useCatalogueColors(wrapper);
  const { similar_colors, color_strip, color_preview } = strings.pelmont;
  return (
    <>
      <SectionHeader title={strings.products.coordinating_colors_tab} />
      <CoordinatingColors colors={coordinating} />
      <SectionHeader title={similar_colors} />
      <SimilarColors colors={similar} />
      {strip && (
        <>
          <SectionHeader title={`${color_strip} ${strip.name}`} />
          <SimilarColors colors={strip.colors} />
        </>
      )}
      <SectionHeader title={color_preview} />
      <ColorPreviewStrip wrapper={wrapper} />
    </>
  );
}
