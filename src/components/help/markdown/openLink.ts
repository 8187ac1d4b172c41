/*
 * Opens an address with its entities decoded; empty addresses and rejected openings pass silently.
 */
import { links } from '@/platform/links';
import { decodeEntities } from './plainText';

export function openLink(address: string): void {
  if (address) links.open(decodeEntities(address)).catch(() => {});
}
