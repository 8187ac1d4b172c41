import { network } from '@/platform/network';
import { cas, type EmailMessage } from './cas';
import { isRefusal } from './httpClient/RequestFailure';

/** The order may have arrived, and a second one would count too. */
export class UnansweredOrder extends Error {
  override readonly name = 'UnansweredOrder';
}

/** Mails what somebody will deliver. */
export async function mailOrder(message: EmailMessage): Promise<void> {
  const isOffline = await network.state().then(
    ({ isConnected }) => !isConnected,
    () => false,
  );
  try {
    await cas.sendEmail(message);
  } catch (error) {
    throw isOffline || isRefusal(error) ? error : new UnansweredOrder('No answer came', { cause: error });
  }
}
