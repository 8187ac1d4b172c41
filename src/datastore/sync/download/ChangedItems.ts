import type { CloudDocument } from '../appData/searchPage';

/** The items changed since the cursor that a pass has already, in the version in which it has them. */
export class ChangedItems {
  latestUpdatedAt: Date;
  private readonly versions = new Map<string, string>();

  constructor(readonly since: Date) {
    this.latestUpdatedAt = since;
  }

  get count(): number {
    return this.versions.size;
  }

  has({ uuid, updatedAt }: CloudDocument): boolean {
    return this.versions.get(uuid) === updatedAt;
  }

  add(items: readonly CloudDocument[]): void {
    for (const { uuid, updatedAt } of items) {
      const date = new Date(updatedAt ?? 0);
      if (!updatedAt || date <= this.since) continue;
      this.versions.set(uuid, updatedAt);
      if (date > this.latestUpdatedAt) this.latestUpdatedAt = date;
    }
  }
}
