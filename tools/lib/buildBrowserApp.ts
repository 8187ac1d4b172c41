import { buildWorkers } from '../buildWorkers';
import { exportApp } from './expo';

export const browserAppFolder = 'dist/web';

/** Builds the browser app with the bench, as tests and screenshots use it. */
export async function buildBrowserApp() {
  await buildWorkers();
  return exportApp(['web'], browserAppFolder, { EXPO_PUBLIC_BENCH: '1', EXPO_PUBLIC_TEST_PAGES: '1' });
}
