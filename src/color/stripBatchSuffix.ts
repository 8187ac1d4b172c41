/** Instruments append "$$" and internal details to some batch ids. */
export const stripBatchSuffix = (batch?: string | null): string => batch?.split('$$', 1)[0] ?? '';
