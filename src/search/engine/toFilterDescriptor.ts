import type { FilterDescriptor } from '@/color/FilterDescriptor';
import type { LibraryFilter } from './library.types';

/** What a library doesn't translate stands as it is. */
export const toFilterDescriptor = ({ k, kt, v, vt }: LibraryFilter): FilterDescriptor => ({
  k,
  kt: kt ?? k,
  v,
  vt: vt ?? v,
});
