import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ExportActionIcon } from '../icons/ExportActionIcon';
import type { ActionItem } from './ActionItem';

type ShareHandler = () => unknown;

export interface ShareActionsInput {
  handleShareAsImage?: ShareHandler;
  handleShareAsLink?: ShareHandler;
  handleShareAsQTX?: ShareHandler;
  handleShareAsCxF?: ShareHandler;
  handleShareAsCSV?: ShareHandler;
  handleShareAsJSON?: ShareHandler;
  /** Shown in place of the items for the handlers. */
  actions?: ActionItem[];
}

/** The share and export actions that the caller has handlers for. While one runs, the others do nothing. */
export function useShareActions({ actions, ...handlers }: ShareActionsInput): ActionItem[] {
  const { oneAtATime } = useOneAtATime();
  if (actions?.length) return actions;
  const { palettes, products } = strings;
  const choices: [key: string, title: string, handler: ShareHandler | undefined][] = [
    ['share-as-image', palettes.share_palette_as_image, handlers.handleShareAsImage],
    [
      'share-as-link',
      palettes.share_palette_as_link,
      themeManager.isPelmont ? undefined : handlers.handleShareAsLink,
    ],
    ['share-as-qtx', products.export_qtx, handlers.handleShareAsQTX],
    ['share-as-cxf', products.export_cxf, handlers.handleShareAsCxF],
    ['share-as-csv', products.export, handlers.handleShareAsCSV],
    ['share-as-json', 'Export as JSON', handlers.handleShareAsJSON],
  ];
  return choices.flatMap(([key, title, handler]) =>
    handler
      ? {
          key,
          title,
          onPress: () => oneAtATime(async () => handler()),
          icon: <ExportActionIcon />,
          hideBorder: false,
          dividerColor: themeProvider.colors.primary.border,
        }
      : [],
  );
}
