import { createTurns } from '@/lib/turns';
import { keyValue } from '../keyValue';
import { sealedStore } from './sealedStore';

/** While a value moves, a new one must neither be lost nor replaced by it. */
const inTurn = createTurns();

async function get(key: string): Promise<string | null> {
  const sealed = await sealedStore.get(key);
  if (sealed !== null) return sealed;
  const plain = await keyValue.get(key);
  if (plain !== null) await set(key, plain);
  return plain;
}

async function set(key: string, text: string): Promise<void> {
  await sealedStore.set(key, text);
  await keyValue.remove(key);
}

async function remove(key: string): Promise<void> {
  await sealedStore.remove(key);
  await keyValue.remove(key);
}

/** Passwords and tokens. A value that an earlier version left in the plain store moves here at its first use. */
export const secure = {
  get: (key: string): Promise<string | null> => inTurn(() => get(key)),
  set: (key: string, text: string): Promise<void> => inTurn(() => set(key, text)),
  remove: (key: string): Promise<void> => inTurn(() => remove(key)),
};
