import { plainPath } from './plainPath';

const decoded = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    // A name with a "%" of its own.
    return text;
  }
};

/** The path behind an address that a module of the phone gave. */
export const pathOfUri = (uri: string): string => decoded(plainPath(uri)).replace(/\/$/, '');

/** The address under which the phone's modules know a file, made from any of the ways it is written. */
export const fileUri = (address: string): string =>
  `file://${pathOfUri(address).split('/').map(encodeURIComponent).join('/')}`;
