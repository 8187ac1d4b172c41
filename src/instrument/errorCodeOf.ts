import { toRecord, toText } from '@/lib/json';

/** The `code` by which failures of the instrument are told apart, as text. */
export const errorCodeOf = (error: unknown): string | undefined => toText(toRecord(error).code);
