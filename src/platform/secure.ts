import { keyValue } from './keyValue';
import { sealedStore } from './storage/sealedStore';

/** Passwords and tokens. A value that an earlier version left in the plain store moves here at its first use. */
export const secure = {
  async get(key: string): Promise<string | null> {
    const sealed = await sealedStore.get(key);
    if (sealed !== null) return sealed;
    const plain = await keyValue.get(key);
    if (plain === null) return null;
    await sealedStore.set(key, plain);
    await keyValue.remove(key);
    return plain;
  },
  async set(key: string, text: string): Promise<void> {
    await sealedStore.set(key, text);
    await keyValue.remove(key);
  },
  async remove(key: string): Promise<void> {
    await sealedStore.remove(key);
    await keyValue.remove(key);
  },
};
