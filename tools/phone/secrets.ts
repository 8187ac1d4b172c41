import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** The phone's keychain. */
export function createSecrets(phoneFolder: string) {
  const file = join(phoneFolder, 'secrets.json');
  const secrets = new Map<string, string>(existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : []);
  const save = () => writeFileSync(file, JSON.stringify([...secrets]));
  return {
    getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
    async setValueWithKeyAsync(text: string, key: string) {
      secrets.set(key, text);
      save();
    },
    async deleteValueWithKeyAsync(key: string) {
      secrets.delete(key);
      save();
    },
  };
}
