/*
 * Loads the chosen product group once on mount and shows a loading view until there is one; a
 * rejected load leaves that view in place. While mounted, the page keeps the scan manager's
 * library flag set, and its cleanup resets the flag on leaving.
 */
import { useEffect, useState } from 'react';
import type { ProductGroup } from '@/datastore/library/ProductGroup';
import { strings } from '@/i18n/strings';
import { DeviceScanManager } from '@/instrument/DeviceScanManager';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { libraryManagerSettings } from '../libraryManagerSettings';
import { LibraryProducts } from './LibraryProducts';

/** Measures the products of the chosen library. */
export function ProductsPage() {
  const [group, setGroup] = useState<ProductGroup | null>();

  useEffect(() => {
    libraryManagerSettings.productGroup().then(setGroup, () => {});
    DeviceScanManager.is_library_manager_scanning = true;
    return () => {
      DeviceScanManager.is_library_manager_scanning = false;
    };
  }, []);

  return group ? (
    <LibraryProducts group={group} />
  ) : (
    <PageLoadingView text={strings.library_manager.loading_product_library} />
  );
}
