import { keyValue } from '@/platform/keyValue';

export const readFlag = async (key: string): Promise<boolean> => (await keyValue.get(key)) === 'true';

export const writeFlag = (key: string, value: boolean): Promise<void> => keyValue.set(key, String(value));

/** Fails when the stored text is no JSON. */
export async function readJSON(key: string): Promise<unknown> {
  const text = await keyValue.get(key);
  return text ? JSON.parse(text) : undefined;
}

/** An empty text counts as none. */
export const writeOrRemove = (key: string, text: string | null): Promise<void> =>
  text ? keyValue.set(key, text) : keyValue.remove(key);
