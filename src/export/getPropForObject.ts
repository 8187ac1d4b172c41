import { toRecord } from '@/lib/json';

/**
 * A member of a record as text, whether the record holds it or works it out. What is missing, zero or false gives an
 * empty text.
 */
export function getPropForObject(name: string, object: unknown): string {
  const member = toRecord(object)[name];
  const value: unknown = typeof member === 'function' ? member.call(object) : member;
  return value ? String(value) : '';
}
