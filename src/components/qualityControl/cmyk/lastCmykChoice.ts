import { keyValue } from '@/platform/keyValue';

/** A text that outlives a restart. Without it the app's own setting serves, so failures don't matter. */
function rememberedText(key: string) {
  let text: string | undefined;
  void keyValue.get(key).then(
    (stored) => {
      text ??= stored || undefined;
    },
    () => {},
  );
  return {
    get: () => text,
    set(next: string) {
      text = next;
      void keyValue.set(key, next).catch(() => {});
    },
  };
}

export const lastCmykProfile = rememberedText('qc.last_cmyk_profile');
export const lastCmykIntent = rememberedText('qc.last_cmyk_intent');
