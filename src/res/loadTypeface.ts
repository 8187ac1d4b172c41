import { loadAsync } from 'expo-font';

/** The Pelmont edition's own typeface. Must be there before its first text is drawn. */
export const loadTypeface = (): Promise<void> =>
  loadAsync({ 'PO Tarpline VF': require('./fonts/POTarplineVF.ttf') });
