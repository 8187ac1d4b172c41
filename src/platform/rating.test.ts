/*
 * Checks that a request for a rating leads to either the system's dialog or a store page, by
 * counting both for each system.
 */
import { isAvailableAsync, requestReview } from 'expo-store-review';
import { callLog } from './bench/callLog';
import { setHost } from './host';
import { rating } from './rating';

jest.mock('expo-store-review', () => ({ isAvailableAsync: jest.fn(), requestReview: jest.fn() }));

const openedPages = () =>
  callLog.entries().filter(({ module, kind }) => module === 'links' && kind === 'call');

it.each([
  ['ios', true, 0],
  ['ios', false, 1],
  ['android', true, 1],
] as const)('%s, with a rating dialog: %s', async (os, hasDialog, pages) => {
  setHost({ os });
  callLog.clear();
  jest.mocked(isAvailableAsync).mockResolvedValue(hasDialog);
  jest.mocked(requestReview).mockReset();
  await rating.ask();
  expect(openedPages()).toHaveLength(pages);
  // Exactly one of the two may happen: one page leaves 1 - 1 = 0 dialogs, no page leaves one.
  expect(requestReview).toHaveBeenCalledTimes(1 - pages);
});
