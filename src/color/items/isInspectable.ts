import { colorEnvironment } from '../environment';
import { isProduct } from './isProduct';
import { isScan } from './isScan';
import { isCorvaneProduct } from './productLibrary';

/** Whether an item may go into compare. */
export function isInspectable(
  item: unknown,
  { allowAnonymous = false }: { allowAnonymous?: boolean } = {},
): boolean {
  if (colorEnvironment().currentUser.isAnonymous && !allowAnonymous) return false;
  if (isScan(item)) return true;
  try {
    return isProduct(item) && !isCorvaneProduct(item);
  } catch {
    return false; // a product whose attributes cannot be read
  }
}
