import { savedIdentityOf } from '../savedIdentity';
import { firstCode, usePaletteData } from './PaletteDataProvider';

/** Whether the colour lies in any folder; `item` is whatever holds it. */
export function useIsSaved(item: unknown): boolean {
  const savedIds = usePaletteData();
  const identity = savedIdentityOf(item);
  if (!identity) return false;
  const { by, id } = identity;
  return savedIds[by].has(by === 'code' ? firstCode(id) : id);
}
