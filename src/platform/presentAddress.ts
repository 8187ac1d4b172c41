import { settings } from './settings';

/** Photos keep the address that they were saved with, under which only the services' own machine may have found them. */
export const presentAddress = (address: string): string =>
  address.replace(`${settings.localFilesUrl}/`, `${settings.filesUrl}/`);
