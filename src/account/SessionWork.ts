import { currentSession } from './currentSession';

/**
 * Work that may outlast the session in which it began. From then on it must neither ask in the name of the next user nor
 * write to their data: take every request and every access to stored data through `step` or `wait`.
 */
export class SessionWork {
  private readonly session = currentSession();

  isCurrent(): boolean {
    return this.session.isCurrent();
  }

  /** Fails, before or after it, once the work is outdated. */
  async step<Answer>(run: () => Promise<Answer>): Promise<Answer> {
    this.failWhenOutdated();
    return this.wait(run());
  }

  /** For what has begun already. Fails when the work has become outdated meanwhile. */
  async wait<Answer>(answer: Promise<Answer>): Promise<Answer> {
    const result = await answer;
    this.failWhenOutdated();
    return result;
  }

  protected failWhenOutdated(): void {
    if (!this.isCurrent()) throw new Error('The account or its data has changed.');
  }
}
