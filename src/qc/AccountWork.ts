import { CurrentUser } from '@/account/CurrentUser';
import { currentSession } from '@/account/currentSession';
import { QCData } from '@/qc/store/QCData';

export const normalEmail = (email = ''): string => email.trim().toLowerCase();

/**
 * Work that may outlast its account: it keeps to the database and the user that it began with. Take every request and
 * every write through `step`.
 */
export class AccountWork {
  readonly store = QCData.qcStore;
  readonly email = normalEmail(CurrentUser.email);
  private readonly session = currentSession();

  async step<Answer>(run: () => Promise<Answer>): Promise<Answer> {
    if (!this.session.isCurrent()) throw new Error('Another account is signed in.');
    return run();
  }

  isCurrent(): boolean {
    return this.session.isCurrent();
  }
}
