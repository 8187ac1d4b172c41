import { network } from '@/platform/network';
import { Alerts } from './Alerts';

/** Says why the cloud could not do what the user asked for. Without a network it can be tried again at once. */
export async function showRequestFailure(onRetry: () => void): Promise<void> {
  const isOffline = await network.state().then(
    ({ isConnected }) => !isConnected,
    () => false,
  );
  if (isOffline) Alerts.InternetConnectionRequiredAlert.show(onRetry, () => {});
  else Alerts.GeneralError.show();
}
