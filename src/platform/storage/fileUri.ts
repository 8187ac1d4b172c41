import { plainPath } from './plainPath';

/** The address under which the phone's own modules know a path. */
export const fileUri = (path: string): string =>
  `file://${plainPath(path).split('/').map(encodeURIComponent).join('/')}`;

export const pathOfUri = (uri: string): string => decodeURIComponent(plainPath(uri)).replace(/\/$/, '');
