import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { DeviceScanManager } from '../DeviceScanManager';

/** From now on readings of a closed shutter or cap count like any other, or, with `false`, no longer do. */
export async function ignoreCapWarnings(isIgnoring = true): Promise<void> {
  const settingName = 'ignore_shutter_closed_warnings';
  appTracker.onSettingChanged({ settingName, settingValue: isIgnoring });
  DeviceScanManager.setConfig({ ...DeviceScanManager.config, ignoreScanCapDetection: isIgnoring });
  await SettingsManager.setIgnoreShutterWarnings(isIgnoring);
}
