/*
 * Turns the tiles measured in one verification into a single report and gives such reports a table
 * of their own. createJSON only passes the tiles to toReport, whose return type is also the type
 * of the reports that ReportStore handles here.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { createdNow, creator, type ReportedScan } from '../reportFields';
import { ReportStore } from './ReportStore';

/** What the instrument found on one reference tile. */
interface TileResult {
  de: number;
  did_pass: boolean;
  reference_curve?: unknown;
  scan: ReportedScan;
}

function toReport(tiles: readonly TileResult[]) {
  const { brand_id, package_id } = CurrentUser.active_subscription ?? {};
  // The first tile speaks for the instrument: without tiles, serial and model are undefined and
  // results is empty. Without an active subscription organization_id and package_id are undefined
  // too.
  return {
    _id: CreateUUID(),
    serial: tiles[0]?.scan.serial,
    model: tiles[0]?.scan.model,
    results: tiles.map(({ de, did_pass, reference_curve, scan }) => ({
      dE: de,
      did_pass,
      reference_curve,
      scan: scan.toAppDataJSON(),
    })),
    ...creator(),
    platform_ip: config.platform_id, // The service knows the field by this name.
    organization_id: brand_id,
    package_id,
    ...createdNow(),
  };
}

export class VerificationStore extends ReportStore<readonly TileResult[], ReturnType<typeof toReport>> {
  static readonly TABLE_NAME = 'verifications';
  protected readonly table = VerificationStore.TABLE_NAME;

  createJSON(tiles: readonly TileResult[]) {
    return toReport(tiles);
  }
}
