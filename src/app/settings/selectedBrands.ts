import { keyValue } from '@/platform/keyValue';

const colorZephorKey = 'cz-selected-brands-v1';
const brantixKey = 'brantix-selected-brands-v1';

async function readBrands(key: string): Promise<string[] | undefined> {
  const text = await keyValue.get(key);
  return text ? JSON.parse(text) : undefined;
}

export const getColorZephorSelectedBrands = () => readBrands(colorZephorKey);
export const getBrantixSelectedBrands = () => readBrands(brantixKey);

export const setColorZephorSelectedBrands = (brands: readonly string[]): Promise<void> =>
  keyValue.set(colorZephorKey, JSON.stringify(brands));
export const setBrantixSelectedBrands = (brands: readonly string[]): Promise<void> =>
  keyValue.set(brantixKey, JSON.stringify(brands));

/** Choosing none is a choice too. */
export const userHasSelectedColorZephorBrands = async (): Promise<boolean> =>
  Boolean(await keyValue.get(colorZephorKey));
