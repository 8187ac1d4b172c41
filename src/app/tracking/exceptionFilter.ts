/*
 * Decides for each outgoing analytics event whether it is sent. It reads the messages of an
 * exception from both properties that can hold them and returns null for a report to be dropped.
 */
import { toRecord } from '@/lib/json';
import type { AnalyticsEvent } from '@/platform/analytics/types';
import { isStorageFullExceptionMessage, shouldSuppressExceptionMessage } from '../storage/exceptionMessages';
import { showStorageFullAlert } from '../storage/showStorageFullAlert';

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // Text that is no JSON is taken as the message itself.
    return { value: text };
  }
}

/** The client hands exceptions over as records or as their JSON. */
export function extractExceptionMessages(value: unknown): string[] {
  const exceptions = typeof value === 'string' ? parsed(value) : (value ?? []);
  return [exceptions]
    .flat()
    .map((exception) => toRecord(exception).value)
    .filter((message) => typeof message === 'string');
}

/** Drops reports of failures that everybody meets now and then. */
export function exceptionFilter(event: AnalyticsEvent): AnalyticsEvent | null {
  if (event.event !== '$exception') return event;
  const messages = [
    ...extractExceptionMessages(event.properties.$exception_list),
    ...extractExceptionMessages(event.properties.$exception_values),
  ];
  // One unknown message among known ones is enough to keep the report, and so is having no message
  // at all.
  if (messages.length === 0 || !messages.every(shouldSuppressExceptionMessage)) return event;
  if (messages.some(isStorageFullExceptionMessage)) showStorageFullAlert();
  return null;
}
