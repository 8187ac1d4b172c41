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
const brick = labScan(lab, ['95']);
const rose = labScan({ ...lab, L: 52 }, ['95', 'cz2-2']);
const loner = labScan(lab, ['99']);

const start = () => renderHook(useCompare, { wrapper }).result;
const send = (pending: Omit<PendingCompare, 'timestamp'>) =>
  act(() => storeActions.setPendingCompare({ ...pending, timestamp: 1 }));

const warn = jest.spyOn(Alerts.CompareModelMismatch, 'show').mockImplementation(() => {});

beforeAll(() => {
  setHost({ lang: 'en-GB' });
  initTranslations();
  joinApp();
  provideTestEnvironment();
});

beforeEach(() => {
  storeActions.clearCurrentCompare();
  warn.mockClear();
});

it('takes over colors that another page has sent, one after the other', () => {
  const current = start();
  send({ standardWrapper: brick });
  send({ sampleWrapper: rose });
  expect(current.current).toMatchObject({ standard: brick, sample: rose });
  expect(store.getState().compare.pendingCompare).toBeNull();
  expect(warn).not.toHaveBeenCalled();
});

it.each<[string, Omit<PendingCompare, 'timestamp'>, object]>([
  ['a new standard stays alone', { standardWrapper: loner }, { standard: loner, sample: undefined }],
  ['a new sample stays alone', { sampleWrapper: loner }, { standard: undefined, sample: loner }],
  [
    'of a new pair the sample stays',
    { standardWrapper: brick, sampleWrapper: loner },
    { standard: undefined, sample: loner },
  ],
])('without a common batch %s', (_, pending, expected) => {
  const current = start();
  send({ standardWrapper: brick, sampleWrapper: rose });
  send(pending);
  expect(current.current).toMatchObject(expected);
  expect(warn).toHaveBeenCalledTimes(1);
});

it('shows a stored comparison with both of its colors', () => {
  const inspection = Object.assign(new ADBase(), { standardWrapper: rose, sampleWrapper: brick });
  const current = start();
  send({ inspection });
  expect(current.current).toMatchObject({ inspection, standard: rose, sample: brick });
});

it('names a scan by its side, unless the user has named it', () => {
  const current = start();
  const titles = () =>
    [current.current.standard, current.current.sample].map((side) => side?.product?.title());
  const unnamed = labScan(lab);
  const named = labScan(lab, ['95'], { extra_data: { color_name: 'Kitchen' } });
  send({ standardWrapper: unnamed, sampleWrapper: named });
  expect(titles()).toEqual(['Scanned Standard', 'Kitchen']);
  send({ sampleWrapper: unnamed });
  expect(titles()).toEqual(['Scanned Standard', 'Scanned Sample']);
  expect(unnamed.product.title()).toBe('Scanned Color');
  send({ sampleWrapper: current.current.standard });
  expect(titles()).toEqual(['Scanned Standard', 'Scanned Sample']);
});

it('knows a fresh scan by its title in the language of the user', () => {
  const current = start();
  const fresh = labScan(lab);
  fresh.product.titleOverride = () => strings.color_sensor.color_scan_title;
  expect(fresh.product.title()).toBe('Scanned Colour');
  send({ sampleWrapper: fresh });
  expect(current.current.sample?.product?.title()).toBe('Scanned Sample');
});

it('puts scans on their side, and empties both when they have no common batch', () => {
  const current = start();
  act(() => takeReading('sample', rose.product));
  act(() => takeReading('standard', brick.product));
  expect(current.current.standard?.product?.title()).toBe('Scanned Standard');
  expect(current.current.sample?.product?.title()).toBe('Scanned Sample');
  act(() => takeReading('standard', loner.product));
  expect(current.current).toMatchObject({ standard: undefined, sample: undefined });
  expect(warn).toHaveBeenCalledTimes(1);
});
