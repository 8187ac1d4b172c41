/*
 * Loads the products, then the objects of the product in effect, and flattens those into pairs of
 * object and track. What the operator chose is looked up by id in the loaded lists at each render.
 * If an id is no longer there, the first entry takes its place.
 */
import { useState } from 'react';
import { useOutcome } from '@/search/hooks/useOutcome';
import { resultsOf } from '@/search/SearchOutcome';
import { chromaCheckerClient } from './chromaCheckerClient';
import type { ChromaCheckerCredentials } from './envelope';
import type { ChromaCheckerObject, ChromaCheckerProduct, ChromaCheckerTrack } from './records';

export interface PrintTarget {
  object: ChromaCheckerObject;
  track: ChromaCheckerTrack;
}

const isSame = (one: PrintTarget, other: PrintTarget) =>
  one.object.id === other.object.id && one.track.id === other.track.id;

/**
 * An object with two tracks gives two targets that share the object.
 */
const targetsOf = (objects: readonly ChromaCheckerObject[]): PrintTarget[] =>
  objects.flatMap((object) => object.tracks.map((track) => ({ object, track })));

/** What can be measured, and what the operator has chosen of it: the first until then. */
export function usePrintTargets(auth: ChromaCheckerCredentials) {
  const [chosenProduct, setChosenProduct] = useState<ChromaCheckerProduct>();
  const [chosenTarget, chooseTarget] = useState<PrintTarget>();

  const loadingProducts = useOutcome('products', () => chromaCheckerClient.fetchProducts(auth));
  const products = resultsOf(loadingProducts.outcome) ?? [];
  const product = products.find(({ id }) => id === chosenProduct?.id) ?? products[0];
  // Anew for each product: others may have changed it since the list was loaded.
  const loadingObjects = useOutcome(product && String(product.id), async () =>
    product ? targetsOf(await chromaCheckerClient.fetchObjects(auth, product)) : [],
  );
  const targets = resultsOf(loadingObjects.outcome) ?? [];

  // Without a product only the first load counts, so an empty product list is not taken for a load
  // that still runs or has failed.
  const steps = [loadingProducts, ...(product ? [loadingObjects] : [])].map(({ outcome }) => outcome.state);
  return {
    isLoading: steps.includes('searching'),
    hasFailed: steps.includes('failed'),
    products,
    product,
    chooseProduct(chosen: ChromaCheckerProduct) {
      setChosenProduct(chosen);
      // Whoever comes back to an earlier product therefore starts at its first target, not at the
      // one chosen before.
      chooseTarget(undefined);
    },
    targets,
    target: (chosenTarget && targets.find((target) => isSame(target, chosenTarget))) ?? targets[0],
    chooseTarget,
    reload() {
      loadingProducts.retry();
      loadingObjects.retry();
    },
  };
}

export type PrintTargets = ReturnType<typeof usePrintTargets>;
