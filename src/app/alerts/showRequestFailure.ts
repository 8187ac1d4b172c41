import { isUnanswered } from '@/platform/fetch/requestError';
import { Alerts } from './Alerts';

/** Says why the cloud could not do what the user asked for. Without a network it can be tried again at once. */
export function showRequestFailure(error: unknown, onRetry: () => void): void {
  if (isUnanswered(error)) Alerts.InternetConnectionRequiredAlert.show(onRetry, () => {});
  else Alerts.GeneralError.show();
}
