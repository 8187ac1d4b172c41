/*
 * Turns whatever a rejected call threw into a new Error and a record of strings. The error carries
 * code and stacks as they came, the record adds them as text to the caller's context.
 */
import { toRecord, toText } from '@/lib/json';
import { errorCodeOf } from '../errorCodeOf';

/** A failed call to disconnect, as the error reports want it. */
export function disconnectFailure(
  cause: unknown,
  context: Record<string, string>,
): [Error, Record<string, string>] {
  const { message, stack, nativeStackAndroid } = toRecord(cause);
  const code = errorCodeOf(cause);
  const error = new Error(toText(message) ?? 'Colorimeter.disconnect failed', { cause });
  Object.assign(error, { code, nativeStackAndroid, nativeErrorStack: stack });
  // A stack that gives no text, or an empty one, is left out of the context.
  const nativeErrorStack = toText(stack);
  return [
    error,
    {
      ...context,
      errorCode: code ?? 'unknown',
      errorMessage: error.message,
      ...(nativeErrorStack && { nativeErrorStack }),
      ...(nativeStackAndroid !== undefined && { nativeStackAndroid: JSON.stringify(nativeStackAndroid) }),
    },
  ];
}
