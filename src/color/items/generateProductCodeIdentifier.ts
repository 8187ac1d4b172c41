/** Identifies a product across versions of its library, whose uuids change. */
export function generateProductCodeIdentifier(code?: string | null, vendor?: string | null): string | null {
  if (!code) return null;
  return vendor ? `${vendor}.${code}` : code;
}
