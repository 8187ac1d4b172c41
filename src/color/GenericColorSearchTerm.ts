/*
 * Holds a search colour as plain values, taken from an RGB colour, a single batched Lab or another
 * search term, and writes them out for a request. The main Lab is required, while batched Labs,
 * batch, model and serial are optional. A curve can still be asked for through spectrum, but
 * toJSON does not write it.
 */
import { Lab } from '@/color-science/Lab';
import type { Rgb } from '@/color-science/Rgb';
import type { BatchedLabColor } from './BatchedLabColor';
import type { ColorSearchTerm } from './ColorProvider';

/** Any colour as plain values, as a search request carries it. */
export class GenericColorSearchTerm implements ColorSearchTerm {
  batch?: string;
  model?: string;
  serial?: string;
  spectrum?: ColorSearchTerm['spectrum'] = () => null;

  constructor(
    readonly aux_search_lab: Lab,
    readonly batched_labs?: BatchedLabColor[] | null,
  ) {}

  static fromRGB(rgb: Pick<Rgb, 'r' | 'g' | 'b'>): GenericColorSearchTerm {
    return new GenericColorSearchTerm(Lab.fromRGB(rgb), null);
  }

  static fromBatchedLab(lab: BatchedLabColor): GenericColorSearchTerm {
    const term = new GenericColorSearchTerm(lab, [lab]);
    term.batch = lab.batch;
    return term;
  }

  /** Fails for a colour without a Lab: nothing could be compared with it. */
  static fromColorSearchTerm(source: ColorSearchTerm): GenericColorSearchTerm {
    const lab = source.auxSearchLab();
    if (!lab) throw new Error('The colour to search for has no Lab');
    // Asks for the Labs of all batches, which makes a reading work them out now.
    const term = new GenericColorSearchTerm(lab, source.batchedLabs());
    // Bound because the method needs its source as this. A source without one leaves undefined
    // here, in place of the default that returns null.
    term.spectrum = source.spectrum?.bind(source);
    term.model = source.model || undefined;
    term.serial = source.serial || undefined;
    term.batch = source.batch || undefined;
    return term;
  }

  auxSearchLab(): Lab {
    return this.aux_search_lab;
  }

  batchedLabs(): BatchedLabColor[] | null | undefined {
    return this.batched_labs;
  }

  toJSON() {
    const { L, a, b, illuminant, observer } = this.aux_search_lab;
    // Empty labels are left out, but an empty list of Labs is truthy and is written.
    return {
      adjusted_lab: { L, a, b, illuminant, observer },
      ...(this.batched_labs && { batched_labs: this.batched_labs.map((lab) => lab.toBatchedJSON()) }),
      ...(this.batch && { batch: this.batch }),
      ...(this.model && { model: this.model }),
      ...(this.serial && { serial: this.serial }),
    };
  }
}
