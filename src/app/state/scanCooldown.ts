import { store } from './store';

const tickMs = 333;

let timer: ReturnType<typeof setTimeout> | undefined;
let lastTickAt = 0;

const show = (cd: number) => store.dispatch({ type: 'SET_DEVICE_SCANNING_COOLDOWN', cd });
const secondsLeft = () => store.getState().device.deviceScanCooldown;

/** Starts the countdown to the next allowed scan; it replaces a running one. */
export function startScanCooldown(seconds: number): void {
  clearTimeout(timer);
  lastTickAt = Date.now();
  show(Math.max(0, seconds));
  if (seconds > 0) timer = setTimeout(tick, tickMs);
}

/** In milliseconds. None when the clock was set back meanwhile. */
const since = (time: number) => Math.max(0, Date.now() - time);

/** Ticks come late or not at all in the background, so each one takes off the time that really went by. */
const tick = () => startScanCooldown(secondsLeft() - since(lastTickAt) / 1000);

/** After a stay in the background: takes off the whole seconds that no tick has counted yet. */
export function shortenScanCooldown(wentAwayAt: number): void {
  const uncountedMs = since(Math.max(wentAwayAt, lastTickAt));
  if (secondsLeft() > 0) startScanCooldown(secondsLeft() - Math.floor(uncountedMs / 1000));
}
