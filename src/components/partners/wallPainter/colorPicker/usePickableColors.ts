/*
 * Gathers the colors for the picker from saved items, scans and, once enough is typed, a product
 * search. Each is turned into a hex value under the user's illuminant, observer and batch, so the
 * cards can be compared.
 */
import { useIlluminantAndObserver } from '@/app/hooks/storeHooks';
import { useTargetBatch } from '@/app/hooks/useTargetBatch';
import { DataStore } from '@/datastore/DataStore';
import { useScans } from '@/datastore/hooks/useScans';
import { askLibrary } from '@/search/askLibrary';
import { type IsAsked, useOutcome } from '@/search/hooks/useOutcome';
import { ProductSearch } from '@/search/ProductSearch';
import type { ProductSearchResult } from '@/search/ProductSearchResult';
import { onlineModeForSub } from '@/search/packages/onlineModeForSub';
import { resultsOf } from '@/search/SearchOutcome';
import { type HexOf, listColors, ofProduct, ofSavedItem, ofScan } from './PickableColor';

/**
 * Counted after trimming: ' a ' is one character and lists the user's colors unfiltered.
 */
const shortestText = 2;
const pauseInTypingMs = 300;

async function findProducts(text: string, isAsked: IsAsked): Promise<readonly ProductSearchResult[]> {
  // A pause before each search. A text that is no longer asked for when it ends gives an empty
  // list and never reaches the library.
  await new Promise((resolve) => setTimeout(resolve, pauseInTypingMs));
  if (!isAsked()) return [];
  const [mode] = await onlineModeForSub();
  return askLibrary(
    Object.assign(ProductSearch.ProductSearch(mode), { text_term: text, limit: 50 }),
    isAsked,
  );
}

/** The user's newest colors; with a text those that hold it, and the products of the package that do. */
export function usePickableColors(typed: string) {
  const [illuminant, observer] = useIlluminantAndObserver();
  const batch = useTargetBatch();
  const hexOf: HexOf = (color) => color.labColor(illuminant, observer, { batch }).hex();

  // The fixed key asks for the saved items apart from the typed text.
  const { outcome: savedItems } = useOutcome('saved', () =>
    DataStore.paletteItemStore.getAll({ skip: 0, take: 100 }),
  );
  const { scans } = useScans({ pageSize: 50 });
  // Saved items come before scans, and this order is what the picker shows without a search.
  const own = [
    ...(resultsOf(savedItems) ?? []).flatMap((item) => ofSavedItem(item, hexOf)),
    ...scans.map((scan) => ofScan(scan, hexOf)),
  ];

  const text = typed.trim();
  const hasText = text.length >= shortestText;
  // An undefined key means that nothing is asked.
  const { outcome: products } = useOutcome(hasText ? text : undefined, (isAsked) =>
    findProducts(text, isAsked),
  );
  // Empty until there are results, so the user's own matches are listed without waiting for the
  // products.
  const found = (resultsOf(products) ?? []).flatMap((result) => ofProduct(result, hexOf));
  return {
    hasText,
    /** The search for products; none while nothing is asked. */
    search: hasText ? products : undefined,
    colors: hasText ? listColors(own, found, text) : own,
  };
}
