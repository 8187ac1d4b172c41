import { setTimeout as wait } from 'node:timers/promises';
import { americanEnglish } from '../../src/i18n/texts/en-US';
import type { Screen } from './screen';

const { buttons, color_sensor, common, page_titles, user_profile } = americanEnglish;
const longestWaitMs = 60_000;

/** Somebody who does one thing after the other, each as soon as the screen allows it. */
function createUser(screen: Screen) {
  async function until(isSo: () => boolean, wish: string) {
    const giveUpAt = performance.now() + longestWaitMs;
    while (!isSo()) {
      if (performance.now() > giveUpAt) {
        throw new Error(`Waited in vain to ${wish}. On the screen: ${JSON.stringify(screen.texts())}`);
      }
      await wait(50);
    }
  }
  const shows = (text: string) => screen.texts().includes(text);
  return {
    press: (text: string) => until(() => screen.press(text), `press "${text}"`),
    see: (text: string) => until(() => shows(text), `see "${text}"`),
    seeNoMore: (text: string) => until(() => !shows(text), `see "${text}" go`),
    /** A scan goes by the code of the paint that comes closest to it. */
    seeScan: () => until(() => screen.texts().some((text) => /\b[A-Z]{2} \d{5}$/.test(text)), 'see a scan'),
  };
}

/** What is done with the app from its start on. */
export const visits = {
  /** A new user connects an instrument and scans a colour. */
  async scan(screen: Screen) {
    const { press, see, seeNoMore, seeScan } = createUser(screen);
    await press(user_profile.skip_account_creation);
    await press(user_profile.i_agree_to_the.trim());
    await press(buttons.agree);
    // The brands stay as they are.
    await press(common.continue);
    await see(page_titles.getting_started);
    await press(common.continue);
    await press(color_sensor.connect_device);
    await press('sim-4.0');
    await see(color_sensor.getting_connected);
    await seeNoMore(color_sensor.getting_connected);
    await press(buttons.scan);
    await seeScan();
  },

  /** The scan is still there, though the cloud can't be asked. */
  async history(screen: Screen) {
    const { press, seeScan } = createUser(screen);
    await press('Measure');
    await press(buttons.view_scan_history);
    await seeScan();
  },
};
