/*
 * True only if the theme asks for legacy cards; missing history options mean false.
 */
import { themeProvider } from '@/theme/themeManager';

export const hasLegacyCards = (): boolean => themeProvider.options.history?.ui_style === 'legacy';
