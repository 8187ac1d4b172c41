/*
 * Holds the fields that QC records share and carries them between the instance, the JSON of the
 * service and the rows of the database. Subclasses call `readAppData` or `readRow` on a new
 * instance and then read their own fields; both return the instance for chaining. Times are ISO
 * texts in the JSON but numbers in rows and instances. Extra data is kept as text and parsed when
 * it is asked for.
 */
import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { isEmailAddress } from '@/account/isEmailAddress';
import { type JsonRecord, toNumber, toRecord, toText } from '@/lib/json';
import { cloudNow } from '@/platform/fetch/cloudTime';
import { CreateUUID } from '@/platform/ids/CreateUUID';
import { parseStored } from './parseStored';
import { shortFormatDate } from './shortFormatDate';

/**
 * A missing or unreadable date parses to NaN, which becomes 0, the value of a time not set.
 */
const toMs = (isoText: unknown): number => Date.parse(toText(isoText) ?? '') || 0;

/** What jobs, their parts and their runs have in common. Times are milliseconds. */
export abstract class QCBaseModel {
  /**
   * A new instance has an id of its own at once, and the readers below keep it when their source
   * brings none.
   */
  uuid = CreateUUID();
  sortOrder = 0;
  locallyCreatedAt = 0;
  locallyUpdatedAt = 0;
  /** Texts of the service, kept as it sent them. Nothing until the cloud has the record. */
  createdAt?: string;
  updatedAt?: string;
  owner = '';
  isSynced = 0;
  isDeleted = 0;
  version = 1;
  platform_id = config.platform_id;
  ip?: string;
  _extraData = '{}';

  /** A changed copy: what pages have drawn stays as it is. */
  with(changes: Partial<this>): this {
    // The constructor doesn't run, so the copy keeps its id, and the prototype gives it the same
    // getters. `Object.assign` goes through setters: a change of `extraData` ends up in
    // `_extraData`. The copy is shallow, so nested objects are shared with the original.
    return Object.assign(Object.create(Object.getPrototypeOf(this)), this, changes);
  }

  get shortCreatedAt(): string {
    return shortFormatDate(this.locallyCreatedAt);
  }

  get isOwnedByCurrentUser(): boolean {
    // A record without an owner counts as the user's own. Case is ignored.
    return !this.owner || this.owner.toLowerCase() === CurrentUser.email?.toLowerCase();
  }

  /** The address that the cloud files the record under. */
  get ownerEmail(): string | undefined {
    return isEmailAddress(this.owner) ? this.owner : CurrentUser.email;
  }

  get extraData(): JsonRecord {
    // Changing the returned object doesn't alter the stored text; it has to be assigned back.
    return toRecord(parseStored(this._extraData));
  }
  set extraData(data: JsonRecord) {
    this._extraData = JSON.stringify(data);
  }

  touch(): void {
    const now = cloudNow();
    // Fills the creation time just while it is 0, so later calls move the update time alone.
    this.locallyCreatedAt ||= now;
    this.locallyUpdatedAt = now;
  }

  toAppDataJSON(): JsonRecord {
    const { uuid, sortOrder, isDeleted, version, platform_id, ip, createdAt, updatedAt } = this;
    return {
      _id: uuid,
      sortOrder,
      locallyCreatedAt: new Date(this.locallyCreatedAt).toISOString(),
      locallyUpdatedAt: new Date(this.locallyUpdatedAt).toISOString(),
      ownerEmail: this.ownerEmail,
      isDeleted,
      version,
      platform_id,
      ip,
      createdAt,
      updatedAt,
      extraData: this.extraData,
    };
  }

  /** Reads what all records share. */
  protected readAppData(json: JsonRecord, isSynced: number): this {
    this.uuid = toText(json._id) ?? this.uuid;
    this.sortOrder = toNumber(json.sortOrder) ?? 0;
    this.locallyCreatedAt = toMs(json.locallyCreatedAt);
    this.locallyUpdatedAt = toMs(json.locallyUpdatedAt);
    this.owner = toText(json.ownerEmail) ?? '';
    // Accepts booleans as well as numbers: true becomes 1, and a missing value becomes 0.
    this.isDeleted = Number(json.isDeleted) || 0;
    this.version = toNumber(json.version) ?? 1;
    this.platform_id = toText(json.platform_id) ?? this.platform_id;
    this.ip = toText(json.ip);
    this.createdAt = toText(json.createdAt);
    this.updatedAt = toText(json.updatedAt);
    // Comes from the caller, as the JSON isn't asked for it.
    this.isSynced = isSynced;
    return this;
  }

  protected readRow(row: JsonRecord): this {
    this.uuid = toText(row.uuid) ?? this.uuid;
    this.sortOrder = toNumber(row.sortOrder) ?? 0;
    this.locallyCreatedAt = toNumber(row.locallyCreatedAt) ?? 0;
    this.locallyUpdatedAt = toNumber(row.locallyUpdatedAt) ?? 0;
    this.owner = toText(row.owner) ?? '';
    this.isDeleted = toNumber(row.isDeleted) ?? 0;
    this.isSynced = toNumber(row.isSynced) ?? 0;
    this.version = toNumber(row.version) ?? 1;
    this.platform_id = toText(row.platform_id) ?? this.platform_id;
    this.ip = toText(row.ip);
    this.createdAt = toText(row.createdAt);
    this.updatedAt = toText(row.updatedAt);
    this._extraData = toText(row.extraData) ?? '{}';
    return this;
  }
}
