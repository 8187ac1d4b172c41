/*
 * Finds the mock devices that the theme's allowed hardware names and starts a scan, at once or
 * after the user has chosen one in a dialog. Both ways go through the same inner function, which
 * reports the start immediately and delivers the reading when the timer runs out.
 */
import type { ColorReading } from '@/color/ColorReading';
import { dialogs } from '@/platform/dialogs';
import { themeProvider } from '@/theme/themeManager';
import { mockScans } from './mockScans';

const scanMs = 4000;

interface MockDevice {
  label: string;
  scan(): ColorReading;
}

const colorZephor3: MockDevice = { label: 'Color Zephor 3', scan: () => mockScans.CZ3MockScan };

/**
 * The keys are the hardware types of the theme. A type without an entry drops out of the choice
 * through the empty list in flatMap.
 */
const mockDevices: Partial<Record<string, MockDevice>> = {
  zephor: { label: 'Color Zephor (Gen 1)', scan: () => mockScans.CZ1MockScan },
  color_zephor_2: { label: 'Color Zephor 2', scan: () => mockScans.CZ2MockScan },
  color_zephor_3: colorZephor3,
  brantix_3: { label: 'Brantix 3', scan: mockScans.RandomBrantixScan },
};

interface ScanHandlers {
  onScanStarted(): void;
  onScan(reading: ColorReading): void;
}

/** Stands in for an instrument on an emulator, which has no Bluetooth. English in every language. */
export function simulateScan({ onScanStarted, onScan }: ScanHandlers): void {
  const start = ({ scan }: MockDevice) => {
    onScanStarted();
    // The reading is taken when the timer fires, not when the scan starts.
    setTimeout(() => onScan(scan()), scanMs);
  };
  const devices = themeProvider.options.allowedHardware
    .flatMap((type) => mockDevices[type] ?? [])
    .sort((one, other) => one.label.localeCompare(other.label));
  if (devices.length <= 1) {
    start(devices[0] ?? colorZephor3);
    return;
  }
  dialogs.alert('Simulate Scan', 'Choose a device to simulate:', [
    ...devices.map((device) => ({ text: device.label, onPress: () => start(device) })),
    { text: 'Cancel', style: 'cancel' },
  ]);
}
