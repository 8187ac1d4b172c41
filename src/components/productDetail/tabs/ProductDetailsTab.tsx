/*
 * Joins the details of a color and its inline action menu, in the order that actionsFirst asks
 * for. The menu takes shareMenuRef, and the other props go on to the details.
 */
import type { RefObject } from 'react';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { GenericActionMenu } from '../actions/GenericActionMenu';
import { type ColorDetailsProps, ProductDetailsContent } from '../ProductDetailsContent';

export interface ShownColorProps extends ColorDetailsProps {
  shareMenuRef: RefObject<ShareActionsHandle | null>;
}

interface ProductDetailsTabProps extends ShownColorProps {
  actionsFirst?: boolean;
}

/** What is known of a color, and what can be done with it. */
export function ProductDetailsTab({ actionsFirst = false, shareMenuRef, ...shown }: ProductDetailsTabProps) {
  // Made once and placed at one of two spots, so a single menu holds shareMenuRef.
  const actions = (
    <GenericActionMenu showMenuInline standardWrapper={shown.standardWrapper} shareMenuRef={shareMenuRef} />
  );
  return (
    <>
      {actionsFirst && actions}
      <ProductDetailsContent {...shown} />
      {!actionsFirst && actions}
    </>
  );
}
