import { themeManager } from '@/theme/themeManager';

/** Whether "Saved" leads to all folders of a colour at once. Elsewhere, and for pictures, each copy is on its own. */
export function hasSavedToggle(): boolean {
  const { isPelmont, isColorZephor, isBrantix, isQuilletColor } = themeManager;
  return isPelmont || isColorZephor || isBrantix || isQuilletColor;
}
