/** Browsers keep nothing for pages at `http://` addresses, but for those of the same machine. */
export const keepsData = (): boolean => globalThis.isSecureContext !== false;
