/*
 * Puts a folder on the server and opens the share sheet with its address. `sharePalette` narrows
 * the items and uploads their pictures, `createLink` posts one document or two, depending on the
 * edition, and `rnShare` takes the finished link. The steps depend on each other in that order,
 * and a failure in the items, the uploads or the link ends in a single alert.
 */
import { config } from '@/account/config';
import { AlertManager } from '@/app/alerts/AlertManager';
import type { Illuminant, Observer } from '@/color-science/conditions';
import type { Palette } from '@/datastore/records/Palette';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { appData } from '@/datastore/sync/appData/appData';
import { strings } from '@/i18n/strings';
import { host } from '@/platform/host';
import { themeManager, themeProvider } from '@/theme/themeManager';
import {
  folderDocument,
  folderWithTable,
  inAppDocument,
  type SharedConditions,
  webPageDocument,
} from './folderDocuments';
import { rnShare } from './rnShare';
import { linkShareablePaletteItems } from './shareablePaletteItems';
import { uploadUnsyncedImages } from './uploadUnsyncedImages';

async function createShare(document: object): Promise<string> {
  const { share_id } = await appData.sharePalette(document);
  // Without this check the text "undefined" would end up in a link that looks complete.
  if (!share_id) throw new Error('The shared folder has got no id.');
  return share_id;
}

/** Leads into the app; only some editions have such links. */
async function createOpenInAppLink(
  createDocument: (domain: string) => Promise<object>,
): Promise<string | undefined> {
  const domain = themeProvider.options.deepLinking?.domain;
  // `createDocument` hasn't been called yet, so an edition without a domain builds and posts
  // nothing here.
  if (!domain) return undefined;
  const shareId = await createShare(await createDocument(domain));
  return `https://${domain}/share?a=${host.edition}&t=sp&i=${encodeURIComponent(shareId)}`;
}

async function createLink(
  palette: Palette,
  items: readonly PaletteItem[],
  conditions: SharedConditions,
): Promise<string> {
  const { shared_links, palette_share_legacy } = config.app_data;
  // These editions need one document, and the address is made from its id. The others go on to a
  // page with a table and, where possible, a link into the app.
  if (themeManager.isColorZephor || themeManager.isBrantix) {
    return `${shared_links}/${await createShare(await folderDocument(palette, items))}`;
  }
  const folder = await folderWithTable(palette, items);
  // Without it the page still shows the folder.
  const openInAppLink = await createOpenInAppLink((domain) =>
    inAppDocument(folder, items, conditions, domain),
  ).catch(() => undefined);
  // Has to wait for the link into the app, which is part of the page. This kind of share is
  // answered with `share_url` instead of an id.
  const document = await webPageDocument(folder, items, conditions, openInAppLink);
  const { share_url } = await appData.sharePalette(document, true);
  if (!share_url) throw new Error('The shared folder has got no address.');
  return `${palette_share_legacy}/${share_url}`;
}

/** Puts a folder with its `paletteItems` behind a link that anybody can open, and shares the link. */
export async function sharePalette(
  palette: Palette,
  onStart: () => void,
  onFinish: () => void,
  illuminant: Illuminant = 'D50',
  observer: Observer = 'TWO_DEGREE',
  batch?: string | null,
): Promise<void> {
  onStart();
  try {
    // The limit is applied before the upload, so no picture is sent for an item that the link
    // leaves out. The documents are built from what comes back, when the pictures have their
    // addresses.
    const items = await uploadUnsyncedImages(linkShareablePaletteItems(palette.paletteItems ?? []));
    const link = await createLink(palette, items, { illuminant, observer, batch });
    // Not awaited, so `onFinish` doesn't wait for the sheet to close. A rejection from the sheet
    // is dropped, as the link exists by then.
    rnShare(link).catch(() => {});
  } catch {
    const { errors, palettes, buttons } = strings;
    AlertManager.showAlert(errors.general_error_title, palettes.error_sharing, [{ text: buttons.ok }], {
      cancelable: false,
    });
  }
  // Stands after the catch, so that it runs after a failure too and whatever `onStart` began can
  // end.
  onFinish();
}
