import { fireEvent, render, screen } from '@testing-library/react-native';
import { initTranslations } from '@/i18n/translate';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { DiscoveredDeviceList } from './DiscoveredDeviceList';

beforeAll(initTranslations);

it('connects the instrument that is left of two which name no serial', () => {
  const connect = jest.spyOn(ConnectionManager, 'connect').mockResolvedValue();
  const [gone, left] = ['gone', 'left'].map((peripheral_id) => ({
    peripheral_id,
    serial: 'unknown',
    deviceModel: 'color_zephor_3',
    rssi: -60,
    name: '',
  }));
  const { rerender } = render(<DiscoveredDeviceList discoveredDevices={[gone, left]} />);
  rerender(<DiscoveredDeviceList discoveredDevices={[left]} />);
  fireEvent.press(screen.getByRole('button'));
  expect(connect).toHaveBeenCalledWith(left);
});
