import { toText } from '@/lib/json';

/** Ids come as numbers or texts. They become part of file names and addresses, so nothing but digits passes. */
export function toPackageId(value: unknown): string {
  const id = toText(value);
  if (!id || !/^\d+$/.test(id)) throw new Error('A package id consists of digits.');
  return id;
}
