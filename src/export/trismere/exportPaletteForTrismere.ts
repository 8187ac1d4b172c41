/*
 * Sends the colours of a folder as a paint order by mail. The spectral table is built first and
 * uploaded, a CSV of the same items follows, and the mail carries the links. A failure of the
 * first upload or of the mail travels up to exportPaletteForTrismere, which tells the user the
 * outcome in an alert.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { mailOrder, UnansweredOrder } from '@/account/mailOrder';
import { readableEmail } from '@/account/readableEmail';
import { AlertManager } from '@/app/alerts/AlertManager';
import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { strings } from '@/i18n/strings';
import { device } from '@/platform/device';
import { shortId } from '@/platform/ids/shortId';
import { settings } from '@/platform/settings';
import { escapeForPartner } from '../csv/csvCells';
import { SingleProductCSVProvider } from '../csv/SingleProductCSVProvider';
import { append, createShareFile } from '../exportFiles';
import type { TrismereOrder } from './order';
import { buildTrismereExportEmailBody } from './orderEmail';
import { buildTrismereTable } from './spectralTable';

interface OrderFile {
  name: string;
  ext: '.txt' | '.csv';
  type: string;
  text: string;
}

/** Gives the address from which the firm gets the file. */
async function upload({ name: kind, ext, type, text }: OrderFile): Promise<string> {
  // createShareFile gets the extension without its dot: '.csv' becomes 'csv'.
  const path = await createShareFile(ext.slice(1));
  await append(path, text);
  // The random part keeps files of one kind apart, as they all go to the same path.
  const name = `${kind}-${shortId()}`;
  return CurrentUser.fetchHelper.s3Upload(`file://${path}`, {
    name,
    ext,
    type,
    path: '/uploads/trismere',
    contentDisposition: `attachment; filename="${name}${ext}"`,
  });
}

/** The firm can do without it. */
async function uploadCsv(items: readonly PaletteItem[]): Promise<string | undefined> {
  // The table is built inside the try as well, so a failure there costs the CSV link and not the
  // order. The await matters: without it a rejected upload would get past the catch.
  try {
    const table = new SingleProductCSVProvider(undefined, escapeForPartner);
    const rows = items.flatMap((item) => table.toCsvStrings(item));
    const text = [table.csvHeaders(), ...rows].join('\n');
    return await upload({ name: 'legacy-export', ext: '.csv', type: 'text/csv', text });
  } catch {
    return undefined;
  }
}

async function sendOrder(order: TrismereOrder, table: string, items: readonly PaletteItem[]): Promise<void> {
  // The mail can't do without this link, so an error here ends the order before anything is
  // mailed.
  const tableUrl = await upload({ name: 'trismere-export', ext: '.txt', type: 'text/plain', text: table });
  const csvUrl = await uploadCsv(items);
  const system = await Promise.all([device.systemName(), device.systemVersion()]);
  const { orderMailbox } = settings.trismere;
  // The mailbox writes to itself; the user's own address stands only in the body.
  await mailOrder({
    from: orderMailbox,
    to: orderMailbox,
    subject: `Quillet Export for Trismere - Customer No: ${order.customerNumber}`,
    body: buildTrismereExportEmailBody(order, {
      tableUrl,
      csvUrl,
      userEmail: readableEmail(CurrentUser.email ?? ''),
      appVersion: await device.readableVersion(),
      system: system.join(' '),
    }),
  });
}

/** Orders paint in the colours of a folder, and tells the user how it went. */
export async function exportPaletteForTrismere(
  items: readonly PaletteItem[],
  order: TrismereOrder,
): Promise<void> {
  const { trismere } = strings;
  const table = buildTrismereTable(items);
  // Nothing has been uploaded at this point. The table is also undefined when no item of the
  // folder has a colour.
  if (!table) {
    AlertManager.showAlert(trismere.export_unsupported_title, trismere.export_unsupported_palette);
    return;
  }
  const { contactEmail } = settings.trismere;
  try {
    await sendOrder(order, table, items);
    AlertManager.showAlert(trismere.order_sent_title, trismere.order_sent_message + contactEmail);
  } catch (error) {
    // An order without an answer gets its own message, with the address to turn to; other errors
    // share one message.
    if (error instanceof UnansweredOrder) {
      AlertManager.showAlert(
        trismere.order_unanswered_title,
        trismere.order_unanswered_message + contactEmail,
      );
    } else AlertManager.showAlert(trismere.export_failed_title, trismere.export_failed_upload);
  }
}
