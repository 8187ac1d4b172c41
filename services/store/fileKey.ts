import { ServiceError } from '../server/ServiceError';

/** Drops what is no letter, digit, ".", "-", "_" or blank. A step up or an empty name is refused. */
function cleanSegment(segment: string): string {
  const name = segment.replace(/[^\p{L}\p{M}\p{N}._ -]/gu, '').trim();
  if (/^\.*$/.test(name)) throw new ServiceError('qi-bad-request');
  return name;
}

/** The key of an uploaded file; its path begins with "/" and its extension with ".". */
export function fileKey(path: string | undefined, filename: string, extension: string): string {
  const folders = path ? path.replace(/^\//, '').split('/') : [];
  const name = filename.split('/').at(-1) ?? '';
  return [...folders, name + extension].map(cleanSegment).join('/');
}
