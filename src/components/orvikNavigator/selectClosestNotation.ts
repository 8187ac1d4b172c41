import { setSelectedColorNotation } from '@/app/state/slices/selectedColorNotation';
import { store } from '@/app/state/store';
import type { ColorReading } from '@/color/ColorReading';
import { getNotationForOrvikColor } from '@/color/orvik/getNotationForOrvikColor';
import { attachAndStoreTopHitToColorReading } from '@/search/attachAndStoreTopHitToColorReading';
import { getClosestOrvikMatch } from '@/search/orvik/getClosestOrvikMatch';

/** Selects the notation that comes closest to a scan. Answers whether there is one. */
export async function selectClosestNotation(reading: ColorReading): Promise<boolean> {
  const match = await getClosestOrvikMatch(reading);
  if (!match) return false;
  // Without it the history still has the scan.
  await attachAndStoreTopHitToColorReading(reading, [match]).catch(() => {});
  const notation = getNotationForOrvikColor(match.productWithSelectedColor.product);
  if (notation) store.dispatch(setSelectedColorNotation(notation, reading));
  return notation !== undefined;
}
