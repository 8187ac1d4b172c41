/**
 * Sorts exception messages by their text alone. A full storage is recognised by a phrase or error
 * code anywhere in the message, network failures only by their whole text.
 */
const storageFullPatterns = [
  /\bENOSPC\b/i,
  /\bout of space\b/i,
  /\bno space left on device\b/i,
  /\bNSCocoaErrorDomain Code=640\b/,
  /\bNSPOSIXErrorDomain Code=28\b/,
];

const harmlessMessages = [
  'Network request failed',
  'Network request timed out',
  'Load failed',
  'Keepalive timeout',
  'Connection timeout',
  'qi-unauthorized-request',
];

/**
 * Both parts must match, so a missing file other than device/info.json still gets reported.
 */
const isMissingInstallId = (message: string) =>
  message.startsWith('ENOENT: no such file or directory') && message.includes('device/info.json');

export const isStorageFullExceptionMessage = (message: string): boolean =>
  storageFullPatterns.some((pattern) => pattern.test(message));

/** Failures that everybody meets now and then; nobody needs a report of them. */
export const shouldSuppressExceptionMessage = (message: unknown): boolean =>
  typeof message === 'string' &&
  (harmlessMessages.includes(message) ||
    isStorageFullExceptionMessage(message) ||
    isMissingInstallId(message));
