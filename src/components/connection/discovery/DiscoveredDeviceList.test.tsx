/*
 * Checks that a row stays tied to its own instrument when the list is drawn again with changed
 * data.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { initTranslations } from '@/i18n/translate';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { DiscoveredDeviceList } from './DiscoveredDeviceList';

beforeAll(initTranslations);

/**
 * The default serial is the same for each id, so peripheral_id is what tells two of these apart.
 */
const found = (peripheral_id: string, serial = 'unknown') => ({
  peripheral_id,
  serial,
  deviceModel: 'color_zephor_3',
  rssi: -60,
  name: '',
});

it('connects the instrument that is left of two which name no serial', async () => {
  const connect = jest.spyOn(ConnectionManager, 'connect').mockResolvedValue();
  const left = found('left');
  const { rerender } = await render(<DiscoveredDeviceList discoveredDevices={[found('gone'), left]} />);
  // Were the rows keyed by position, the memo would see equal serials and keep the row of 'gone',
  // and the press would connect that one.
  await rerender(<DiscoveredDeviceList discoveredDevices={[left]} />);
  // getByRole throws when several elements match, so this also proves that a single row is left.
  await fireEvent.press(screen.getByRole('button'));
  expect(connect).toHaveBeenCalledWith(left);
});

it('names an instrument whose serial comes late, without fading it in anew', async () => {
  const { rerender } = await render(<DiscoveredDeviceList discoveredDevices={[found('late')]} />);
  // The spy is set after the first drawing, whose own fade-in must not count.
  const startAnimation = jest.spyOn(Animated, 'timing');
  await rerender(<DiscoveredDeviceList discoveredDevices={[found('late', 'sim-16.2')]} />);
  expect(screen.getByText('sim-16.2')).toBeTruthy();
  expect(startAnimation).not.toHaveBeenCalled();
});
