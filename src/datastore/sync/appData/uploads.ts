import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { chunkify, type UploadSteps } from './chunkify';
import { post, withPackage } from './request';

/** Takes records in the form of the cloud; `key` names them in each request. */
const uploadOf =
  (address: () => string, key: string, chunkSize: number) =>
  <Item extends object>(items: readonly Item[], steps?: UploadSteps<Item>) =>
    chunkify(items, (chunk) => post(address(), { [key]: chunk }, withPackage), chunkSize, steps);

/** The account's own records on their way up. What goes in chunks never fails: the result says what arrived. */
export const uploads = {
  /** Scans of colorimeters. */
  uploadChromaReadings: uploadOf(() => config.app_data.scans, 'scans', 250),
  /** Scans of spectral instruments. */
  uploadSpectrumReadings: uploadOf(() => config.app_data.spectrums, 'scans', 50),
  uploadCalibrations: uploadOf(() => config.app_data.calibrations, 'calibrations', 250),
  uploadPaletteItems: uploadOf(() => config.app_data.palette_items, 'paletteItems', 50),
  uploadPalettes: uploadOf(() => config.app_data.palettes, 'palettes', 250),
  uploadInspections: uploadOf(() => config.app_data.inspections, 'items', 25),

  uploadVerificationScans: (verifications: readonly object[]) =>
    post(config.app_data.verification_scans, { verifications }, withPackage),

  /** Gives the address of the uploaded file. */
  uploadImage: (path: string) => CurrentUser.fetchHelper.imageUpload(path),
};
