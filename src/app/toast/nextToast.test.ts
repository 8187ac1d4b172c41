/*
 * Folds event lists through the reducer, without rendering, and checks which message remains.
 */
import { nextToast, type ToastEvent, type ToastState } from './nextToast';

const shown = (message: string): ToastEvent => ({ type: 'shown', toast: { message, position: 'top' } });
const dismissed: ToastEvent = { type: 'dismissed' };
const left: ToastEvent = { type: 'left' };

// In the last case "Updated" waits as next until the second "Saved" replaces it, so "Updated"
// never shows.
it.each<[name: string, events: ToastEvent[], message?: string]>([
  ['repeated while it shows', [shown('Saved'), shown('Saved'), dismissed, left], undefined],
  ['repeated while it leaves', [shown('Saved'), dismissed, shown('Saved'), left], 'Saved'],
  ['pushed out, then repeated', [shown('Saved'), shown('Updated'), shown('Saved'), left], 'Saved'],
])('a message %s', (_, events, message) => {
  expect(events.reduce(nextToast, {} as ToastState).toast?.message).toBe(message);
});
