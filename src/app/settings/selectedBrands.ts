import { lastingChoices } from '../storage/lastingChoices';

const colorZephorKey = 'cz-selected-brands-v1';
const brantixKey = 'brantix-selected-brands-v1';

async function readBrands(key: string): Promise<string[] | undefined> {
  const text = await lastingChoices.get(key);
  return text ? JSON.parse(text) : undefined;
}

export const getColorZephorSelectedBrands = () => readBrands(colorZephorKey);
export const getBrantixSelectedBrands = () => readBrands(brantixKey);

export const setColorZephorSelectedBrands = (brands: readonly string[]): Promise<void> =>
  lastingChoices.set(colorZephorKey, JSON.stringify(brands));
export const setBrantixSelectedBrands = (brands: readonly string[]): Promise<void> =>
  lastingChoices.set(brantixKey, JSON.stringify(brands));

/** They begin the filters of each new package, so they end with their account; its kept filters stay its own. */
export const forgetBrantixSelectedBrands = (): Promise<void> => lastingChoices.remove(brantixKey);

/** None for now: the next start asks for them again. */
export const postponeColorZephorBrands = (): void => lastingChoices.setForThisRun(colorZephorKey, '[]');

/** Choosing none is a choice too. */
export const userHasSelectedColorZephorBrands = async (): Promise<boolean> =>
  Boolean(await lastingChoices.get(colorZephorKey));
