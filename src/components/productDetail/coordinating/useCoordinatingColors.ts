/*
 * Finds up to seven products that go with a color by turning its hue and searching for the closest
 * product to each turned color. The searches run side by side and report each change of the slots
 * through show, so products can appear one by one. The hook builds a key from all that shapes the
 * searches, passes the work to useKeptAnswer and turns the slots into the list to draw.
 */
import { useFilterSet } from '@/app/hooks/storeHooks';
import { useProductColor } from '@/app/hooks/useProductColor';
import { BatchedLabColor } from '@/color/BatchedLabColor';
import type { ColorWrapper } from '@/color/ColorWrapper';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { GenericColorProvider } from '@/color/GenericColorProvider';
import { GenericColorSearchTerm } from '@/color/GenericColorSearchTerm';
import { isCorvaneProduct } from '@/color/items/productLibrary';
import type { ProductFilterSet } from '@/color/ProductFilterSet';
import { Lab } from '@/color-science/Lab';
import { useSearchConditions } from '@/search/hooks/useSearchConditions';
import {
  type FoundProduct,
  findAttribute,
  findProducts,
  searchInActivePackage,
  searchInBookOf,
} from '../similar/findProducts';
import { keepAnswers, useKeptAnswer } from '../similar/useKeptAnswer';
import { type SearchConditions, useQuestionKey } from '../similar/useQuestionKey';

interface CoordinatingSlot {
  /** Null until it is found. */
  wrapper: FoundProduct | null;
  /** Nothing new was found for it. */
  hide: boolean;
}

/** How far the hue is turned for each slot, in degrees. */
const rotations = [90, 60, -60, 120, -120, 30, -30];
/**
 * One shared starting value for all questions, so the slots must be replaced and not changed in
 * place.
 */
const unanswered: CoordinatingSlot[] = rotations.map(() => ({ wrapper: null, hide: false }));
const kept = keepAnswers<CoordinatingSlot[]>();

/** The Corvane service compares measured colors only. */
function CorvaneSearchLab(lab: Lab): GenericColorSearchTerm {
  const labD50 = Lab.fromRGB(lab.toRGB());
  return new GenericColorSearchTerm(labD50, [new BatchedLabColor({ lab: labD50, batch: '95' })]);
}

/** Paints of one brand go together, where the package tells its brands apart. */
function filtersFor(
  source: ColorWrapper,
  filterSet: ProductFilterSet | null,
): FilterDescriptor[] | undefined {
  // If the filter set offers a filter of the brand's vt, the brand alone is used and the selected
  // filters are set aside. Otherwise the selected ones apply, or none without a filter set.
  const brand = findAttribute(source, 'brand');
  const isOffered = brand && filterSet?.availableFilters.some(({ vt }) => vt === brand.vt);
  return isOffered ? [brand] : filterSet?.selectedFilters;
}

interface Asked {
  source: ColorWrapper;
  baseLab: Lab;
  conditions: SearchConditions;
  filterSet: ProductFilterSet | null;
}

async function findTurned({ source, baseLab, conditions, filterSet }: Asked, degrees: number) {
  const { illuminant, observer, targetBatch, deltaEType } = conditions;
  const lab = baseLab.rotateHue(degrees);
  // A Corvane product is compared within its own book and without the filters or the chosen
  // illuminant, observer and batch; those go into the package search only.
  const search = isCorvaneProduct(source)
    ? Object.assign(searchInBookOf(source), { color_term: CorvaneSearchLab(lab) })
    : Object.assign(await searchInActivePackage(filtersFor(source, filterSet)), {
        color_term: GenericColorProvider(lab).toColorSearchTerm(),
        targetIlluminant: illuminant,
        targetObserver: observer,
        batchRestriction: targetBatch,
      });
  Object.assign(search.color_search_opts, { max_delta_e: 30, delta_e: deltaEType });
  search.limit = 1;
  // Undefined when no product lies within the limit set above.
  const [closest] = await findProducts(search);
  return closest;
}

/** Fails when one of the searches fails, after all have ended. */
export async function findCoordinatingColors(
  asked: Asked,
  show: (slots: CoordinatingSlot[]) => void,
): Promise<CoordinatingSlot[]> {
  // Shared by all seven searches; each replaces it with a copy in which its own slot is filled.
  let slots = unanswered;
  const searches = rotations.map(async (degrees, place) => {
    const found = await findTurned(asked, degrees);
    // Read after the search has ended and with no await before slots is set, so two searches
    // cannot claim the same product. The first to finish keeps it, even if its slot comes later.
    const taken = [asked.source.product?.uuid, ...slots.map(({ wrapper }) => wrapper?.product.uuid)];
    const isNew = found !== undefined && !taken.includes(found.product.uuid);
    const slot = { wrapper: isNew ? found : null, hide: !isNew };
    slots = slots.map((other, index) => (index === place ? slot : other));
    show(slots);
  });
  // Waiting for all first lets the remaining slots be filled and shown; the second wait then
  // passes a failure on to the caller.
  await Promise.allSettled(searches);
  await Promise.all(searches);
  return slots;
}

/** One product for each turn of the hue, in a fixed order; null for each that is still looked for. */
export function useCoordinatingColors(source: ColorWrapper) {
  const conditions = useSearchConditions();
  const filterSet = useFilterSet();
  const { lab: baseLab } = useProductColor(source);
  const questionKey = useQuestionKey({ source, conditions, selectedFilters: filterSet?.selectedFilters });
  const brand = findAttribute(source, 'brand');
  // The choice in filtersFor depends on the brand and on the offered filters, but questionKey is
  // given only the selected ones. Both therefore join the key, or an answer for another choice
  // could be reused.
  const offered = JSON.stringify(filterSet?.availableFilters.map(({ k, vt }) => ({ k, vt })));
  const { answer, failure, retry } = useKeptAnswer({
    key: baseLab ? [questionKey, brand ? `${brand.k}-${brand.v}` : 'nobrand', offered].join('-') : null,
    kept,
    unanswered,
    ask: async (show) =>
      baseLab ? findCoordinatingColors({ source, baseLab, conditions, filterSet }, show) : unanswered,
  });
  // After a failure nobody looks any more.
  const isShown = ({ wrapper, hide }: CoordinatingSlot) => !hide && (wrapper !== null || !failure);
  return { colors: answer.filter(isShown).map(({ wrapper }) => wrapper), failure, retry };
}
