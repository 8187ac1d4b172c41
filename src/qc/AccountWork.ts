import { CurrentUser } from '@/account/CurrentUser';
import { SessionWork } from '@/account/SessionWork';
import { QCData } from './store/QCData';

export const normalEmail = (email = ''): string => email.trim().toLowerCase();

/** Keeps to the quality control and the user that it began with. */
export class AccountWork extends SessionWork {
  readonly store = QCData.qcStore;
  readonly email = normalEmail(CurrentUser.email);
}
