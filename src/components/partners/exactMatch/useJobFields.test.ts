/*
 * Runs the hook against a started data store and checks that texts are merged field by field: an
 * unsaved name survives a write from elsewhere, while the untouched notes take the stored value.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { joinApp } from '@/app/testing/joinApp';
import { ColorReading } from '@/color/ColorReading';
import { Scan } from '@/color/Scan';
import { colorZephor3Scan } from '@/color/testing/colorZephor3Scan';
import { provideTestEnvironment } from '@/color/testing/provideTestEnvironment';
import { DataStore } from '@/datastore/DataStore';
import { saveScanDetails } from '@/datastore/saveDetails';
import { useJobFields } from './useJobFields';

it('shows what is written on the scan elsewhere, and keeps what is being typed', async () => {
  joinApp();
  provideTestEnvironment();
  await DataStore.startAndInit('job fields');
  const scan = Scan.fromColorReading(ColorReading.fromJSON(colorZephor3Scan));
  await DataStore.scanStore.insert(scan);
  const wrapper = scan.toWrapper();
  const { result, unmount } = await renderHook(() => useJobFields(wrapper));
  await waitFor(() => expect(result.current.isLoaded).toBe(true));
  // Changes only the typed text, not the baseline, so the name now counts as changed.
  await act(() => result.current.setDetails({ ...result.current.details, name: 'Wall' }));

  // Writes past the hook: "Door" competes with the typed "Wall", while nothing competes with
  // "matt". The baseline name becomes "Door", and saving then overwrites it.
  await act(() => saveScanDetails(scan.uuid, { name: 'Door', notes: 'matt' }));
  await waitFor(() => expect(result.current.details).toMatchObject({ name: 'Wall', notes: 'matt' }));
  await act(() => result.current.save());
  await waitFor(() => expect(result.current.hasChanges).toBe(false));
  const saved = await DataStore.scanStore.getByUuid(scan.uuid);
  expect(saved?.colorReading.extra_data).toMatchObject({ color_name: 'Wall', notes: 'matt' });
  // Unmounting first ends the hook's subscription before its store is closed.
  await unmount();
  await DataStore.closeDB();
});
