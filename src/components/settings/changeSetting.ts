import { appTracker } from '@/app/tracking/appTracker';

/** Reports a choice of the user and stores it. The page goes on when it can't be stored. */
export async function changeSetting<Value>(
  settingName: string,
  value: Value,
  store: (value: Value) => Promise<unknown>,
): Promise<void> {
  appTracker.onSettingChanged({ settingName, settingValue: value });
  await store(value).catch(appTracker.captureException);
}
