import { colorEnvironment } from '../environment';
import { isProduct } from './isProduct';
import { isScan } from './isScan';

/** Whether library products may be sought for an item. Some editions reserve this for developers. */
export function isMatchable(item: unknown, force = false): boolean {
  const { theme, currentUser } = colorEnvironment();
  const isRefused =
    theme.options.productDetails?.disableGeneralCrossReferencing && !force && !currentUser.is_developer;
  return !isRefused && (isProduct(item) || isScan(item));
}
