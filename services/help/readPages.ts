import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join('services', 'help', 'pages');

/** All help pages by language and path: "en/devices/tolvane-plus/battery". */
export const readPages = (): ReadonlyMap<string, string> =>
  new Map(
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => file.endsWith('.md'))
      .map((file) => [
        file.replaceAll('\\', '/').slice(0, -'.md'.length),
        // Checkouts on Windows may add carriage returns, with which the app finds no cards.
        readFileSync(join(folder, file), 'utf8').replaceAll('\r', ''),
      ]),
  );
