/*
 * Tests how colors reach the current comparison, either sent by another page as a pending
 * comparison or scanned with takeReading. The hook runs under the real store and CompareProvider,
 * so a test sends through the store and then reads what the context shows. Batches decide which
 * colors may stand together, and titles show whether a color counts as named.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { Alerts } from '@/app/alerts/Alerts';
import type { PendingCompare } from '@/app/state/slices/compare';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { joinApp } from '@/app/testing/joinApp';
import { ADBase } from '@/color/ADBase';
import { labScan } from '@/color/testing/labScan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { strings } from '@/i18n/strings';
import { initTranslations } from '@/i18n/translate';
import { setHost } from '@/platform/host';
import { CompareProvider } from './CompareProvider';
import { takeReading } from './takeReading';
import { useCompare } from './useCompare';

const wrapper = ({ children }: PropsWithChildren) => (
  <Provider store={store}>
    <CompareProvider>{children}</CompareProvider>
  </Provider>
);

const lab = { L: 50, a: 40, b: 20 };
const called = (color_name: string) => ({ extra_data: { color_name } });
/**
 * Brick and Rose share batch '95', so they can be compared; the loner has only '99' and fits
 * neither of them.
 */
const brick = labScan(lab, ['95'], called('Brick'));
const rose = labScan({ ...lab, L: 52 }, ['95', 'cz2-2'], called('Rose'));
const loner = labScan(lab, ['99']);

const start = async () => (await renderHook(useCompare, { wrapper })).result;
const send = (pending: Omit<PendingCompare, 'timestamp'>) =>
  act(() => storeActions.setPendingCompare({ ...pending, timestamp: 1 }));

/**
 * Replaces the alert and counts how often it would have been shown.
 */
const warn = jest.spyOn(Alerts.CompareModelMismatch, 'show').mockImplementation(() => {});

beforeAll(() => {
  // In British English the translated title is "Scanned Colour", which differs from the fixed
  // "Scanned Color", so both can be tested.
  setHost({ lang: 'en-GB' });
  initTranslations();
  joinApp();
  provideTestEnvironment();
});

beforeEach(() => {
  storeActions.clearCurrentCompare();
  // Clears the count of calls but keeps the empty replacement.
  warn.mockClear();
});

it('takes over colors that another page has sent, one after the other', async () => {
  const current = await start();
  await send({ standardWrapper: brick });
  await send({ sampleWrapper: rose });
  // Both have names of their own, so they arrive with their titles unchanged.
  expect(current.current).toMatchObject({ standard: brick, sample: rose });
  expect(store.getState().compare.pendingCompare).toBeNull();
  expect(warn).not.toHaveBeenCalled();
});

// In the last case Brick is set first and empties the sample side, then the loner is set as the
// sample and empties the standard side. The side handled last is therefore the one that stays.
it.each<[string, Omit<PendingCompare, 'timestamp'>, object]>([
  ['a new standard stays alone', { standardWrapper: loner }, { standard: loner, sample: undefined }],
  ['a new sample stays alone', { sampleWrapper: loner }, { standard: undefined, sample: loner }],
  [
    'of a new pair the sample stays',
    { standardWrapper: brick, sampleWrapper: loner },
    { standard: undefined, sample: loner },
  ],
])('without a common batch %s', async (_, pending, expected) => {
  const current = await start();
  await send({ standardWrapper: brick, sampleWrapper: rose });
  await send(pending);
  expect(current.current).toMatchObject(expected);
  // The first pair fits and gives no alert. In the last case both sides fail to fit, yet a single
  // alert covers them.
  expect(warn).toHaveBeenCalledTimes(1);
});

it('shows a stored comparison with both of its colors', async () => {
  // A stored comparison brings both sides with it, and they are set without a check for common
  // batches.
  const inspection = Object.assign(new ADBase(), { standardWrapper: rose, sampleWrapper: brick });
  const current = await start();
  await send({ inspection });
  expect(current.current).toMatchObject({ inspection, standard: rose, sample: brick });
});

it('names a scan by its side, unless the user has named it', async () => {
  const current = await start();
  const titles = () =>
    [current.current.standard, current.current.sample].map((side) => side?.product?.title());
  const unnamed = labScan(lab);
  const named = labScan(lab, ['95'], called('Kitchen'));
  await send({ standardWrapper: unnamed, sampleWrapper: named });
  expect(titles()).toEqual(['Scanned Standard', 'Kitchen']);
  // The same wrapper as before now gets the title of the other side, because naming works on a
  // copy.
  await send({ sampleWrapper: unnamed });
  expect(titles()).toEqual(['Scanned Standard', 'Scanned Sample']);
  // The color that was sent keeps its own title.
  expect(unnamed.product.title()).toBe('Scanned Color');
  // "Scanned Standard" counts as unnamed too, so a color that moves to the other side takes that
  // side's title.
  await send({ sampleWrapper: current.current.standard });
  expect(titles()).toEqual(['Scanned Standard', 'Scanned Sample']);
});

it('knows a fresh scan by its title in the language of the user', async () => {
  const current = await start();
  const fresh = labScan(lab);
  // Gives the reading the translated title, which the fixed "Scanned Color" alone would not match.
  fresh.product.titleOverride = () => strings.color_sensor.color_scan_title;
  expect(fresh.product.title()).toBe('Scanned Colour');
  await send({ sampleWrapper: fresh });
  expect(current.current.sample?.product?.title()).toBe('Scanned Sample');
});

it('puts scans on their side, and empties both when they have no common batch', async () => {
  const current = await start();
  // takeReading titles a scan by its side even if it has a name, so Rose and Brick lose theirs
  // here.
  await act(() => takeReading('sample', rose.product));
  await act(() => takeReading('standard', brick.product));
  expect(current.current.standard?.product?.title()).toBe('Scanned Standard');
  expect(current.current.sample?.product?.title()).toBe('Scanned Sample');
  // Unlike a color sent by another page, a scan that doesn't fit is not kept either.
  await act(() => takeReading('standard', loner.product));
  expect(current.current).toMatchObject({ standard: undefined, sample: undefined });
  expect(warn).toHaveBeenCalledTimes(1);
});
