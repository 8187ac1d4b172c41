import { setOptionalStorageItem } from '@/app/storage/setOptionalStorageItem';
import { ColorReading } from '@/color/ColorReading';
import { isRecord, toRecord, toText } from '@/lib/json';
import { keyValue } from '@/platform/keyValue';

export interface LastScanInfo {
  scan: ColorReading;
  /** Milliseconds since 1970, like the other. */
  scanStartedAt: number;
  scanFinishedAt: number;
}

const keyOf = (serial = '') => `${serial}_lastscan`;

const toISO = (ms: number) => new Date(ms).toISOString();

function parse(text: string): LastScanInfo | undefined {
  const { scan, created_at, updated_at } = toRecord(JSON.parse(text));
  const scanStartedAt = Date.parse(toText(created_at) ?? '');
  const scanFinishedAt = Date.parse(toText(updated_at) ?? '');
  if (!isRecord(scan) || Number.isNaN(scanStartedAt + scanFinishedAt)) return undefined;
  return { scan: ColorReading.fromAppDataJSON(scan), scanStartedAt, scanFinishedAt };
}

/** The last scan of each instrument, kept over a restart. */
export const lastScanStore = {
  /** Never fails; tells whether it was written. */
  write: ({ scan, scanStartedAt, scanFinishedAt }: LastScanInfo): Promise<boolean> =>
    setOptionalStorageItem(
      keyOf(scan.serial),
      JSON.stringify({
        scan: scan.toAppDataJSON(),
        created_at: toISO(scanStartedAt),
        updated_at: toISO(scanFinishedAt),
      }),
    ),

  /** A damaged entry counts as none: the next scan replaces it. */
  async read(serial: string): Promise<LastScanInfo | undefined> {
    try {
      const text = await keyValue.get(keyOf(serial));
      return text ? parse(text) : undefined;
    } catch {
      return undefined;
    }
  },
};
