import type { Illuminant, Observer } from '@/color-science/conditions';
import type { ComparedColor } from '../commonBatches';
import { readPair } from './readPair';

/** The Labs of two colours to compare, under conditions that both are known under. */
export const extractMatchingLabs = (
  sample: ComparedColor | null | undefined,
  standard: ComparedColor | null | undefined,
  illuminant: Illuminant,
  observer: Observer,
  batch?: string | null,
) => readPair(sample, standard, { illuminant, observer, batch }).labs();
