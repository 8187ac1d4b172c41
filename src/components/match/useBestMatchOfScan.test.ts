/*
 * Runs the hook with answers that come out of order, twice, unannounced and after a change of
 * session, then compares what each scan has kept.
 */
import { act, renderHook } from '@testing-library/react-native';
import { beginSession } from '@/account/currentSession';
import { ColorReading } from '@/color/ColorReading';
import { Product } from '@/color/Product';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { useBestMatchOfScan } from './useBestMatchOfScan';

/**
 * Equal content each time, but a new object, and the hook tells scans apart by object.
 */
const scan = () =>
  ColorReading.fromJSON({ batch: 'cz2-2', model: '16.2', adjusted_lab: { L: 50, a: 0, b: 0 } });
const found = (uuid: string) => [{ productWithSelectedColor: Product.fromJSON({ uuid }).asWrapper() }];
/**
 * The round trip through JSON reads the match as plain data, the way it would be saved.
 */
const matchOf = ({ extra_data }: ColorReading) =>
  JSON.parse(JSON.stringify(extra_data)).top_match?.productWithSelectedColor.product.uuid;

it('gives each scan its own best match, however late, but none in another session', async () => {
  provideTestEnvironment();
  // Attaching a match also stores the scan; this stub stands in for that write.
  jest.spyOn(DataStore.scanStore, 'insertOrReplace').mockResolvedValue(undefined);
  const { result } = await renderHook(useBestMatchOfScan);
  const [first, second, last, loaded] = [scan(), scan(), scan(), scan()];
  const answer = (reading: ColorReading, uuid: string) =>
    act(async () => result.current.onAnswer(found(uuid), reading.asWrapper()));
  await act(() => {
    for (const reading of [first, second, last]) result.current.expectMatch(reading);
  });
  await answer(second, 'second');
  await answer(first, 'first');
  // Another list or filter answers too.
  await answer(first, 'other');
  // Never announced through expectMatch, so its answer must leave no match.
  await answer(loaded, 'loaded');
  // The last scan was announced before this, under the session that ends here.
  beginSession();
  await answer(last, 'last');
  expect([first, second, last, loaded].map(matchOf)).toEqual(['first', 'second', undefined, undefined]);
});
