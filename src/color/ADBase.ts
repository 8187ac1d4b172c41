import { toNumber, toRecord, toText } from '@/lib/json';
import { cloudNow } from '@/platform/fetch/cloudTime';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { colorEnvironment } from './environment';

const changedNow = () => new Date(cloudNow()).toISOString();

/** The part that all records of the account's database share; the cloud keeps them too. */
export class ADBase {
  uuid: string;
  locallyCreatedAt: string;
  locallyUpdatedAt: string;
  /** The cloud's own time of the version that was downloaded. Local changes don't move it. */
  updatedAt?: string;
  isSynced: boolean;
  isDeleted: boolean;
  syncFailCount: number;
  appVersionCreator: string;
  ip?: unknown;
  platform_id: string;
  organization_id?: string;
  package_id?: string;

  constructor(source?: unknown) {
    const stored = toRecord(source);
    const { host, config, currentUser } = colorEnvironment();

    this.uuid = toText(stored.uuid) ?? toText(stored._id) ?? CreateUUID();
    this.locallyCreatedAt = toText(stored.locallyCreatedAt) ?? new Date().toISOString();
    this.locallyUpdatedAt = toText(stored.locallyUpdatedAt) ?? changedNow();
    this.updatedAt = toText(stored.updatedAt);
    this.isSynced = Boolean(stored.isSynced);
    this.isDeleted = Boolean(stored.isDeleted);
    this.syncFailCount = toNumber(stored.syncFailCount) ?? 0;
    this.appVersionCreator = toText(stored.appVersionCreator) ?? host.appVersion.split('-', 1)[0];
    this.ip = stored.ip;
    this.platform_id = toText(stored.platform_id) ?? config.platform_id;
    this.organization_id =
      toText(stored.organization_id) ?? currentUser.active_subscription?.brand_id ?? undefined;
    this.package_id = toText(stored.package_id);
  }

  locallyCreatedAtDate(): Date {
    return new Date(this.locallyCreatedAt);
  }

  touch(): void {
    this.locallyUpdatedAt = changedNow();
  }

  /** Sync state stays on the phone, so it is not part of this form. */
  baseToServerJSON() {
    return {
      isDeleted: this.isDeleted,
      locallyUpdatedAt: this.locallyUpdatedAt,
      locallyCreatedAt: this.locallyCreatedAt,
      _id: this.uuid,
      ip: this.ip,
      appVersionCreator: this.appVersionCreator,
      organization_id: this.organization_id,
      platform_id: this.platform_id,
      package_id: this.package_id,
    };
  }
}
