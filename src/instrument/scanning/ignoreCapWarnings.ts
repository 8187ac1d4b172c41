import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { DeviceScanManager } from '../DeviceScanManager';

/** From now on readings of a closed shutter or cap count like any other. */
export async function ignoreCapWarnings(): Promise<void> {
  const settingName = 'ignore_shutter_closed_warnings';
  appTracker.onSettingChanged({ settingName, settingValue: true });
  DeviceScanManager.setConfig({ ...DeviceScanManager.config, ignoreScanCapDetection: true });
  await SettingsManager.setIgnoreShutterWarnings(true);
}
