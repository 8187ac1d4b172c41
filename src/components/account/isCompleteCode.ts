/** Mailed codes have six digits. */
export const isCompleteCode = (code: string): boolean => /^\d{6}$/.test(code);
