/*
 * Sets the exact-match page and two menus side by side for one saved color. The general menu gets
 * a ref to the share menu, and the share menu reports its work through setSharing, which puts the
 * busy layer on top.
 */
import { useRef, useState } from 'react';
import { GenericActionMenu } from '@/components/productDetail/actions/GenericActionMenu';
import { ProductShareActionsMenu } from '@/components/productDetail/actions/ProductShareActionsMenu';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import { PelmontExactMatchPage } from './PelmontExactMatchPage';

/** The page for a scan that lies in a folder, with the menus of saved colors. */
export function SavedExactMatch({ paletteItem }: { paletteItem: PaletteItem }) {
  const [isSharing, setSharing] = useState(false);
  // Filled by ProductShareActionsMenu and null until that is mounted.
  const shareMenuRef = useRef<ShareActionsHandle>(null);
  return (
    <>
      <PelmontExactMatchPage wrapper={paletteItem} />
      <GenericActionMenu standardWrapper={paletteItem} shareMenuRef={shareMenuRef} />
      <ProductShareActionsMenu ref={shareMenuRef} standardWrapper={paletteItem} onLoading={setSharing} />
      {isSharing && <BusyLayer />}
    </>
  );
}
