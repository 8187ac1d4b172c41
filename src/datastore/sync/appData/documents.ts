import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { type JsonRecord, toRecord } from '@/lib/json';
import { requestFailed } from '@/platform/fetch/requestError';
import { isFromService } from './isFromService';
import { toQcSyncManifest, toShares } from './qcAnswers';
import { post, withPackage } from './request';

/** The body of a search, as the service takes it. */
export interface DocumentSearch {
  query: JsonRecord;
  skip?: number;
  limit?: number;
  sort?: readonly string[];
}

interface TypedDocument {
  model_type?: string;
}

/** How documents name their own kind, where that isn't the name of their collection. */
const modelTypes: Partial<Record<string, string>> = { 'tile-verfication-sessions': 'caltiver' };

/** Writes the kind into the documents themselves. */
function uploadGenericDocument(docs: readonly TypedDocument[], collection: string) {
  for (const doc of docs) doc.model_type = modelTypes[collection] ?? collection;
  return post(config.app_data.upload_generic_collections(collection), { docs }, withPackage);
}

async function shares({ collection }: { collection: string }) {
  const address = config.app_data.shareable.generic_document(collection);
  return { items: toShares(await CurrentUser.fetchHelper.get(address), collection) };
}

/** Changes who may use documents. Whoever else answers hasn't done it. */
async function changeAccess(url: string, body: object): Promise<void> {
  if (!isFromService(await post(url, body))) throw requestFailed();
}

const revoke = (collection: string, body: object) =>
  changeAccess(config.app_data.shareable.revoke(collection), body);

/** The collections of quality control, and who may use their documents. */
export const documents = {
  uploadGenericDocument,
  uploadCalibrationVerificationSession: (docs: readonly TypedDocument[]) =>
    uploadGenericDocument(docs, 'tile-verfication-sessions'),

  /** The account's own documents, as `docs` and `count`. */
  searchDocuments: async (collection: string, search: DocumentSearch) =>
    toRecord(await post(config.app_data.search_generic_collections(collection), search)),
  /** Documents that others share with the account, as `items` and `count`. */
  searchSharedDocuments: async (collection: string, search: DocumentSearch) =>
    toRecord(await post(config.app_data.shareable.search(collection), search, withPackage)),

  fetchQcSyncManifest: async () =>
    toQcSyncManifest(await post(config.app_data.qc_sync.manifest, {}, withPackage)),
  /** Own and shared documents, as `docs` and `count`. */
  searchQcSyncDocuments: async (collection: string, search: DocumentSearch) =>
    toRecord(await post(config.app_data.qc_sync.search(collection), search, withPackage)),

  shares,
  async sharesForUUID({ collection, uuid }: { collection: string; uuid: string }) {
    const { items } = await shares({ collection });
    return items
      .filter((share) => share.uuid === uuid)
      .sort((a, b) => a.member.email.localeCompare(b.member.email));
  },

  shareGenericDocument: ({
    collection,
    ...share
  }: {
    collection: string;
    role: string;
    uuid: string;
    email: string;
  }) => changeAccess(config.app_data.shareable.generic_document(collection), { docs: [share] }),

  revokeGenericDocumentAccess: ({
    collection,
    email,
    uuid,
  }: {
    collection: string;
    email: string;
    uuid: string;
  }) => revoke(collection, { uuids: [uuid], email }),

  /** Documents of any collection; without an address everybody loses access. */
  bulkRevokeGenericDocumentAccess: ({ uuids, email }: { uuids: readonly string[]; email?: string }) =>
    revoke('jobs', { uuids, email, ignore_collection: true }),

  updateShareStatus: (share: { uuid: string; status: string; email: string }) =>
    changeAccess(config.app_data.shareable.update_share_status('jobs'), share),
};
