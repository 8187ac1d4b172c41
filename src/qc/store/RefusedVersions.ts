import type { QCBaseModel } from '../records/QCBaseModel';

const mostRefusals = 3;
/** As long as the services wait for a new invitation of somebody who has lost the access to a job. */
const restMs = 10 * 60 * 1000;

/** Records as the service has refused them. After three times they rest: the rights to a job may come later. */
export class RefusedVersions {
  private readonly refusals = new Map<string, { count: number; latest: number }>();

  note(records: readonly QCBaseModel[]): void {
    for (const { uuid, locallyUpdatedAt } of records) {
      const version = `${uuid} ${locallyUpdatedAt}`;
      const { count = 0 } = this.refusals.get(version) ?? {};
      this.refusals.set(version, { count: count + 1, latest: Date.now() });
    }
  }

  /** As a JSON list of ids with times of change, like `resting`. */
  get all(): string {
    return JSON.stringify([...this.refusals.keys()]);
  }

  get resting(): string {
    const versions = [...this.refusals].filter(
      ([, { count, latest }]) => count >= mostRefusals && Date.now() < latest + restMs,
    );
    return JSON.stringify(versions.map(([version]) => version));
  }
}
