import { cloudNow } from '@/platform/fetch/cloudTime';

/** Phones ask what the cloud has right before they upload. Two that do so at the same moment don't see each other's. */
const overlapMs = 10_000;

/**
 * Whether somebody who changed a record in the cloud had seen what went up from here. `updatedAt` is the cloud's time of
 * that change. The phone's clock may be slow, so the present moment counts too.
 */
export function isSeen(sentAt?: number, updatedAt = ''): boolean {
  return Math.min(Date.parse(updatedAt), cloudNow()) > (sentAt ?? Infinity) + overlapMs;
}
