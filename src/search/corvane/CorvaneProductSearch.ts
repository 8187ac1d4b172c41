/*
 * Holds the terms, page, filters and colour conditions of one request to the Corvane service and
 * turns them into the JSON that is sent. Callers set the fields directly or through the accessors,
 * which write to the nested options. toJSON() leaves out absent terms and converts a colour only
 * then, so the search can be changed until it is sent.
 */
import type { ColorSearchTerm } from '@/color/ColorProvider';
import type { FilterDescriptor } from '@/color/FilterDescriptor';
import { GenericColorSearchTerm } from '@/color/GenericColorSearchTerm';
import { getScan } from '@/color/items/getScan';
import type { DeltaFormula } from '@/color-science/ColorDelta';
import type { Illuminant, Observer } from '@/color-science/conditions';

interface CorvaneSearchOptions {
  illuminant: Illuminant;
  observer: Observer;
  delta_e: DeltaFormula;
  max_delta_e: number;
}

/** The service also compares curves. */
const scanOf = (term: ColorSearchTerm) => {
  const scan = getScan(term);
  // For other colours this is undefined, and a field that is undefined disappears from the JSON
  // text.
  return scan?.isBrantix() ? scan.toAppDataJSON() : undefined;
};

/** A request for colours of the Corvane books. */
export class CorvaneProductSearch {
  skip = 0;
  limit = 20;
  filter_descriptors: FilterDescriptor[] | null = null;
  text_term?: string | null;
  color_term?: ColorSearchTerm | null;
  /**
   * Made anew for each search, so the setters below can change it in place without touching
   * another search.
   */
  color_search_opts: CorvaneSearchOptions = {
    illuminant: 'D50',
    observer: 'TWO_DEGREE',
    delta_e: 'de_2000',
    max_delta_e: 30,
  };

  /** A colour takes the place of a text. */
  set colorSearchTerm(term: ColorSearchTerm | null | undefined) {
    this.color_term = term;
    // Works in one direction: clearing the colour keeps the text, and setting a text keeps the
    // colour.
    if (term) this.text_term = undefined;
  }

  get isColorSearch(): boolean {
    return Boolean(this.color_term);
  }

  get targetIlluminant(): Illuminant {
    return this.color_search_opts.illuminant;
  }

  set targetIlluminant(illuminant: Illuminant) {
    this.color_search_opts.illuminant = illuminant;
  }

  get targetObserver(): Observer {
    return this.color_search_opts.observer;
  }

  set targetObserver(observer: Observer) {
    this.color_search_opts.observer = observer;
  }

  /**
   * Unlike the terms, the filters are sent even when null.
   */
  toJSON() {
    const { skip, limit, filter_descriptors, color_search_opts, text_term, color_term } = this;
    return {
      skip,
      limit,
      filter_descriptors,
      color_search_opts,
      ...(text_term && { text_term }),
      ...(color_term && {
        color_term: GenericColorSearchTerm.fromColorSearchTerm(color_term).toJSON(),
        scan: scanOf(color_term),
      }),
    };
  }

  reset(): void {
    // This only clears the colour, so the text needs its own line below. Limit, filters and colour
    // options survive a reset, while paging starts again at 0.
    this.colorSearchTerm = undefined;
    this.text_term = undefined;
    this.skip = 0;
  }
}
