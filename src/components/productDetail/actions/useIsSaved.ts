import { useProductPaletteUUIDs } from '@/components/palettes/saving/useProductPaletteUUIDs';

/** Whether the colour lies in any folder. */
export const useIsSaved = (item: unknown): boolean => useProductPaletteUUIDs(item).paletteUUIDs.length > 0;
