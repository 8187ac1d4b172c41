const maxLength = 30;
const addresses = /(?:https?:\/\/|www\.)\S+|\S+@\S+\.\S+/gi;

/** Cuts a long name for narrow places; a web or e-mail address stays whole, else it leads nowhere. */
export function shortenName(name: string): string {
  const split = [...name.matchAll(addresses)].find(
    ({ index, 0: address }) => index < maxLength && index + address.length > maxLength,
  );
  const end = split ? split.index + split[0].length : maxLength;
  return name.length > end ? `${name.slice(0, end)}…` : name;
}
