import { readFilterDescriptors } from '@/color/FilterDescriptor';
import { ProductFilterSet } from '@/color/ProductFilterSet';
import { isRecord } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';
import { ProductManager } from '../packages/ProductManager';

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

/** The filters as the user left them. What can't be read counts as none, or the package could never be searched. */
export async function readStoredFilterSet(key: string): Promise<ProductFilterSet | undefined> {
  const json = parse((await keyValue.get(key)) ?? '');
  if (!isRecord(json)) return undefined;
  const source = {
    online_mode: json.online_mode === 'online' ? ('online' as const) : ('offline' as const),
    isInspirationsFilterSet: json.isInspirationsFilterSet === true,
    availableFilters: readFilterDescriptors(json.availableFilters),
    selectedFilters: readFilterDescriptors(json.selectedFilters),
  };
  return new ProductFilterSet(source, readFilterDescriptors(json.allFilters), ProductManager);
}
