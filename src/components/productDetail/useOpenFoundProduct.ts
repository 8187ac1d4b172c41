import { keepOpenedList } from '@/search/openedProducts';
import type { FoundProduct } from './similar/findProducts';
import { useSafeNavPush } from './useSafeNavPush';

/** Shows a product that belongs to the color of the current page on a page of its own. */
export function useOpenFoundProduct() {
  const push = useSafeNavPush();
  return (wrapper: FoundProduct) => {
    // It may also stand in the list of an earlier search, whose match says nothing about this page.
    keepOpenedList([{ productWithSelectedColor: wrapper }]);
    push('ProductDetailPush', { productId: wrapper.product.uuid });
  };
}
