import { themeManager } from '@/theme/themeManager';
import { SaveToExistingPalette } from './onePalette/SaveToExistingPalette';
import { SaveToPaletteListPage } from './SaveToPaletteListPage';

export const SaveToPalettePage = themeManager.isDaxmoor ? SaveToExistingPalette : SaveToPaletteListPage;
