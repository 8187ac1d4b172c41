import { CurrentUser } from '@/account/CurrentUser';
import { config } from '@/account/config';
import { fetch } from '@/platform/fetch';
import { guid } from '@/platform/ids/identifiers';
import { settings } from '@/platform/settings';
import type { Attachment } from './Attachment';
import { fetchAdvInfo } from './fetchAdvInfo';
import type { IssueType } from './issueTypes';

export interface SupportRequest {
  email: string;
  issueType: IssueType;
  description: string;
  attachments: Attachment[];
  internalNote?: string;
}

/** Gives the address of the stored file. */
export async function uploadAttachment({ uri, name, type }: Attachment): Promise<string> {
  try {
    return await CurrentUser.fetchHelper.s3Upload(uri, {
      name: `support-${Date.now()}-${name}`,
      type: type || 'application/octet-stream',
      ext: `.${name.slice(name.lastIndexOf('.') + 1)}`,
      bucket: settings.bucket,
      path: `/uploads/support/${guid()}`,
    });
  } catch {
    throw new Error('Failed to upload attachment');
  }
}

/** Without an address for those that could not be uploaded. */
const uploadAll = (attachments: Attachment[]) =>
  Promise.all(
    attachments.map(async (attachment) => {
      const { name, type } = attachment;
      return { url: await uploadAttachment(attachment).catch(() => undefined), name, type };
    }),
  );

/**
 * Gives the names of the attachments that could not be sent along; they don't hold up the rest. Fails when the support
 * service doesn't take the request.
 */
export async function sendSupportRequest({
  email,
  issueType,
  description,
  attachments,
  internalNote,
}: SupportRequest): Promise<string[]> {
  const uploaded = await uploadAll(attachments);
  const diagnosticInfo = await fetchAdvInfo();
  const body = {
    email,
    issueType,
    description,
    diagnosticInfo,
    timestamp: new Date().toISOString(),
    attachments: uploaded.filter(({ url }) => url),
    internalNote: internalNote || undefined,
  };
  const answer = await fetch(`${settings.supportUrl}/Prod/support_request`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', CAST: config.api_token },
    body: JSON.stringify(body),
  });
  if (!answer.ok) throw new Error(`Support request failed with status ${answer.status}`);
  return uploaded.flatMap(({ url, name }) => (url ? [] : name));
}
