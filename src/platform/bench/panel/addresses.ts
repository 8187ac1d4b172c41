/**
 * Builds addresses from the current one by setting a single parameter, so the other parameters
 * survive.
 */
function addressWith(name: string, value: string): string {
  const address = new URL(location.href);
  address.searchParams.set(name, value);
  return address.href;
}

/**
 * Written and read through this one pair, so that the frame's address and the check for it can't
 * drift apart.
 */
const phoneAlone = ['panel', '0'] as const;

/** Shows the phone without the bench around it. */
export const phoneAddress = () => addressWith(...phoneAlone);

export function isPhoneAlone(): boolean {
  const [name, value] = phoneAlone;
  return new URLSearchParams(location.search).get(name) === value;
}

export const editionAddress = (edition: string) => addressWith('edition', edition);
