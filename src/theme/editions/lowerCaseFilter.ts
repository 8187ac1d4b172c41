import type { FilterDescriptor } from '@/color/FilterDescriptor';

/** Libraries differ in how they write keys and values. */
export const lowerCaseFilter = ({ k, v = '' }: FilterDescriptor) => ({
  key: k.toLowerCase(),
  value: v.toLowerCase(),
});
