/*
 * Chooses the list of actions for a page and hands it to ActionListWrapper, as a header menu or as
 * an inline list. Actions given by the page come first; otherwise the kind of the wrapper decides
 * whether the hook for saved items or the one for products supplies them. Sharing is only passed
 * on as a callback, and the share sheet itself belongs to another component.
 */
import type { RefObject } from 'react';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { usePaletteItemActions } from '@/components/palettes/actions/usePaletteItemActions';
import type { Palette } from '@/datastore/records/Palette';
import { PaletteItem } from '@/datastore/records/PaletteItem';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import type { ActionItem } from '@/ui/actionMenu/ActionItem';
import { ActionListWrapper } from '@/ui/actionMenu/ActionListWrapper';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { useProductActions } from './useProductActions';

interface GenericActionMenuProps {
  standardWrapper?: ColorWrapper | null;
  shareMenuRef?: RefObject<ShareActionsHandle | null>;
  /** In place of the share sheet. */
  customHandleShare?: () => void;
  /** In place of the actions of the colour. */
  actions?: readonly ActionItem[];
  /** As a part of the page, not as the menu of its header. */
  showMenuInline?: boolean;
  /** Keys of actions that the page offers elsewhere. */
  hideActions?: readonly string[];
}

/**
 * Generic so that the instanceof check in GenericActionMenu carries over: the component for saved
 * items accepts nothing but a PaletteItem.
 */
interface ColorActionsProps<Wrapper> {
  standardWrapper: Wrapper;
  handleShare?: () => void;
  displayStyle: 'menu' | 'list';
  hideActions?: readonly string[];
}

/** What can be done with the colour on a page. */
export function GenericActionMenu(props: GenericActionMenuProps) {
  const { standardWrapper, shareMenuRef, customHandleShare, actions, hideActions } = props;
  const displayStyle = props.showMenuInline ? 'list' : 'menu';
  if (!standardWrapper) return null;
  // A list given by the page is shown as it is; hideActions and the share callbacks don't touch
  // it.
  if (actions) {
    return (
      <ActionListWrapper displayStyle={displayStyle} actions={actions} analyticsID="ExactMatchActions" />
    );
  }
  if (!shareMenuRef) return null;
  // The ref is read at the press and not here, because the sheet that fills it may be mounted
  // after this menu.
  const handleShare = customHandleShare ?? (() => shareMenuRef.current?.showShareActions());
  const shared = { displayStyle, handleShare, hideActions } as const;
  // Two components instead of two hooks behind a condition, which React forbids. A change from one
  // kind to the other mounts the menu anew.
  return standardWrapper instanceof PaletteItem ? (
    <PaletteItemActions {...shared} standardWrapper={standardWrapper} />
  ) : (
    <ProductActions {...shared} standardWrapper={standardWrapper} />
  );
}

/**
 * Compares keys, not titles, so it works in any language: hiding "share" drops the action with
 * that key and keeps the order of the others. Without a list nothing is hidden.
 */
const without = (hidden: readonly string[] = [], actions: readonly ActionItem[]) =>
  actions.filter(({ key }) => !hidden.includes(key));

export function ProductActions(props: ColorActionsProps<ColorWrapper>) {
  const { standardWrapper: wrapper, handleShare, displayStyle, hideActions } = props;
  const actions = useProductActions({ wrapper, handleShare });
  return (
    <ActionListWrapper
      displayStyle={displayStyle}
      actions={without(hideActions, actions)}
      analyticsID="ProductActions"
    />
  );
}

export function PaletteItemActions(props: ColorActionsProps<PaletteItem>) {
  const { standardWrapper: paletteItem, handleShare, displayStyle, hideActions } = props;
  // The folder from which the page was opened, if the navigation names one. The hook needs it for
  // actions tied to a folder, such as deleting from it.
  const palette = useNavigationParam<Palette>('palette');
  const actions = usePaletteItemActions({ paletteItem, palette, handleShare });
  return (
    <ActionListWrapper
      displayStyle={displayStyle}
      actions={without(hideActions, actions)}
      analyticsID="PaletteItemActions"
    />
  );
}
