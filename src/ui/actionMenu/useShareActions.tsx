import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ExportActionIcon } from '../icons/ExportActionIcon';
import type { ActionItem } from './ActionItem';

/** All ways to share, in the order of the menu. */
const choices = [
  ['share-as-image', 'handleShareAsImage', () => strings.palettes.share_palette_as_image],
  ['share-as-link', 'handleShareAsLink', () => strings.palettes.share_palette_as_link],
  ['share-as-qtx', 'handleShareAsQTX', () => strings.products.export_qtx],
  ['share-as-cxf', 'handleShareAsCxF', () => strings.products.export_cxf],
  ['share-as-csv', 'handleShareAsCSV', () => strings.products.export],
  ['share-as-json', 'handleShareAsJSON', () => 'Export as JSON'],
] as const;

/** A screen's handlers for the ways that it offers. */
export type ShareHandlers<Handler> = { [Name in (typeof choices)[number][1]]?: Handler };

export interface ShareActionsInput extends ShareHandlers<() => unknown> {
  /** Shown in place of the items for the handlers. */
  actions?: ActionItem[];
}

/** The share and export actions that the caller has handlers for. While one runs, the others do nothing. */
export function useShareActions({ actions, ...handlers }: ShareActionsInput): ActionItem[] {
  const { oneAtATime } = useOneAtATime();
  if (actions?.length) return actions;
  return choices.flatMap(([key, name, title]) => {
    const handler = handlers[name];
    if (!handler || (name === 'handleShareAsLink' && themeManager.isPelmont)) return [];
    return {
      key,
      title: title(),
      onPress: () => oneAtATime(async () => handler()),
      icon: <ExportActionIcon />,
      hideBorder: false,
      dividerColor: themeProvider.colors.primary.border,
    };
  });
}
