import { setTimeout as wait } from 'node:timers/promises';
import { americanEnglish } from '../../src/i18n/texts/en-US';
import type { createScreen } from './screen';

type Screen = ReturnType<typeof createScreen>;

const { buttons, color_sensor, common, user_profile } = americanEnglish;
const longestWaitMs = 60_000;

async function until(isSo: () => boolean, what: string, screen: Screen) {
  const giveUpAt = performance.now() + longestWaitMs;
  while (!isSo()) {
    if (performance.now() > giveUpAt) throw new Error(`${what}. On the screen: ${JSON.stringify(screen.texts())}`);
    await wait(50);
  }
}

const press = (screen: Screen, text: string) =>
  until(() => screen.press(text), `Nobody could press "${text}"`, screen);

/** Paints are named by brand and code; only the closest one of a scan shows. */
const seeClosestPaint = (screen: Screen) =>
  until(() => screen.texts().some((text) => /\b[A-Z]{2} \d{5}$/.test(text)), 'No paint appeared', screen);

/** What somebody does with the app, from its start on. */
export const visits = {
  /** A new user connects the instrument and scans a colour. */
  async scan(screen: Screen) {
    await press(screen, user_profile.skip_account_creation);
    await press(screen, user_profile.i_agree_to_the.trim());
    await press(screen, buttons.agree);
    // The brands, then the introduction.
    await press(screen, common.continue);
    await until(() => screen.texts().includes(americanEnglish.page_titles.getting_started), 'No introduction', screen);
    await press(screen, common.continue);
    await press(screen, color_sensor.connect_device);
    await press(screen, 'sim-4.0');
    const isConnecting = () => screen.texts().includes(color_sensor.getting_connected);
    await until(isConnecting, 'The app did not connect', screen);
    await until(() => !isConnecting(), 'The app went on connecting', screen);
    await press(screen, buttons.scan);
    await seeClosestPaint(screen);
  },
  /** The scan is still there, though nothing can be asked of the cloud. */
  async history(screen: Screen) {
    await press(screen, 'Measure');
    await press(screen, buttons.view_scan_history);
    await seeClosestPaint(screen);
  },
};
