/** Phones don't list what their keychain holds. */
export async function secretNames(): Promise<string[]> {
  throw new Error('Only the browser can list the names of secrets');
}
