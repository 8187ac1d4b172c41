import { selectionAsync } from 'expo-haptics';

/** A tick under the finger where the phone can; otherwise nothing. */
export const haptics = { tick: (): void => void selectionAsync().catch(() => {}) };
