import { setSelectedColorNotation } from '@/app/state/slices/selectedColorNotation';
import { store } from '@/app/state/store';
import type { ColorReading } from '@/color/ColorReading';
import { getNotationForOrvikColor } from '@/color/orvik/getNotationForOrvikColor';
import { attachAndStoreTopHitToColorReading } from '@/search/attachAndStoreTopHitToColorReading';
import { getClosestOrvikMatch } from '@/search/orvik/getClosestOrvikMatch';

/** Keeps a scan with the notation that comes closest to it, and selects that one. */
export async function selectClosestNotation(reading: ColorReading): Promise<void> {
  const match = await getClosestOrvikMatch(reading);
  if (!match) return;
  await attachAndStoreTopHitToColorReading(reading, [match]);
  const notation = getNotationForOrvikColor(match.productWithSelectedColor.product);
  if (notation) store.dispatch(setSelectedColorNotation(notation, reading));
}
