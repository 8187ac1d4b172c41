import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

/** The error's stack with the places in our files in place of those in the bundle. */
export function namePlaces(error: unknown, bundle: string): string {
  const stack = (error as Partial<Error> | undefined)?.stack ?? String(error);
  const map = new SourceMap(JSON.parse(readFileSync(`${bundle}.map`, 'utf8')));
  return stack
    .replaceAll(/[^\s(]+\.js:(\d+):(\d+)/g, (place, line, column) => {
      const entry = map.findEntry(Number(line) - 1, Number(column) - 1);
      return 'originalSource' in entry ? `${entry.originalSource.slice(1)}:${entry.originalLine + 1}` : place;
    })
    .replaceAll(/^.*metro-runtime.*\n?/gm, '');
}
