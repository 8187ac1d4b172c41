import { CurrentUser } from '@/account/CurrentUser';
import type { ShareHandlers } from '@/ui/actionMenu/useShareActions';
import { CsvWriter } from '../csv/CsvWriter';
import type { CsvTable } from '../csv/colorCsv';
import { type ExportOpts, preparedExportOpts } from '../ExportOpts';
import { JSONWriter } from '../JSONWriter';
import { mapInSlices } from '../mapInSlices';
import { CxFExport } from '../spectral/CxFExport';
import type { ExportedPair } from '../spectral/exportables';
import { QTXExport } from '../spectral/QTXExport';

type ShareHandler = () => Promise<void>;

/** The exports that a screen offers for what it shows. */
export type ShareActionHandlers = ShareHandlers<ShareHandler>;

/** In percent. */
export type OnExportProgress = (progress: number) => void;

/** What a screen does around an export in the named format. */
export type AroundExport = (format: string, write: ShareHandler) => Promise<void>;

const justWrite: AroundExport = (_format, write) => write();

/** Reads the colours of each record as an export of all of them does. */
export async function collectInSlices<Item, Input extends { rows: unknown[] }>(
  records: readonly Item[],
  collect: (records: readonly Item[], opts: ExportOpts) => Input,
): Promise<Input> {
  const opts = await preparedExportOpts();
  const rows = await mapInSlices(records, (record) => collect([record], opts).rows);
  return { ...collect([], opts), rows: rows.flat() };
}

export const writeCsv = ({ headers, rows }: CsvTable, baseName: string, onProgress?: OnExportProgress) =>
  CsvWriter.PrebuiltWriter(headers, rows, baseName, onProgress).doExport();

/** A handler for each format for curves that the edition has. */
export function curveFormats(
  handlerOf: (format: typeof QTXExport) => ShareHandler | undefined,
): ShareActionHandlers {
  const offered = (format: typeof QTXExport) => (format.isDisabled() ? undefined : handlerOf(format));
  return { handleShareAsQTX: offered(QTXExport), handleShareAsCxF: offered(CxFExport) };
}

export const curveHandlers = (
  pairs: readonly ExportedPair[],
  onProgress?: OnExportProgress,
  around = justWrite,
): ShareActionHandlers =>
  curveFormats(({ extension, wrappersAreExportable, withWrappers }) =>
    wrappersAreExportable(pairs)
      ? () => around(extension, async () => withWrappers({ wrappers: pairs, onProgress })?.doExport())
      : undefined,
  );

/** For the few who may see records as they are. */
export const diagnosticsHandler = (collect: () => object): ShareHandler | undefined =>
  CurrentUser.canExportDiagnostics ? async () => new JSONWriter({ data: collect() }).doExport() : undefined;

/** A record as the cloud keeps it; nothing for a colour that no record holds. */
export function appDataJSONOf(record: object | null | undefined): unknown {
  return record && 'toAppDataJSON' in record && typeof record.toAppDataJSON === 'function'
    ? record.toAppDataJSON()
    : undefined;
}

/** The same exports, each followed by a call, however it ends. */
export const afterwards = (handlers: ShareActionHandlers, onEnd: () => void): ShareActionHandlers =>
  Object.fromEntries(
    Object.entries(handlers).map(([name, handle]: [string, ShareHandler | undefined]) => [
      name,
      handle && (() => handle().finally(onEnd)),
    ]),
  );
