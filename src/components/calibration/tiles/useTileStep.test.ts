/*
 * Checks that stepOfReading gives a step only if it stayed the same from the start of a scan to
 * its end.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useTileStep } from './useTileStep';

it('lets a reading count only for the tile that was asked for when its scan began', async () => {
  const { result } = await renderHook(() => useTileStep<'white' | 'green'>());
  const goTo = (step: 'white' | 'green') => act(() => result.current.goTo(step));
  const { onScanStarted } = result.current;
  const steps: unknown[] = [];
  const endScan = () => steps.push(result.current.stepOfReading());

  // This scan begins in 'initial-tile-animation' and ends in 'white', hence the first undefined
  // below.
  onScanStarted();
  await goTo('white');
  endScan();
  onScanStarted();
  endScan();
  onScanStarted();
  await goTo('green');
  endScan();
  expect(steps).toEqual([undefined, 'white', undefined]);
});
