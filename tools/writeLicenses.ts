import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

interface PackageFile {
  name: string;
  version: string;
  license?: string;
  dependencies?: Record<string, string>;
}

const readPackage = (folder: string): PackageFile =>
  JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));

/** The package that a source lies in: "node_modules/a/node_modules/@b/c". */
const packageOf = (source: string): string | undefined =>
  /node_modules\/(?:.*\/node_modules\/)?(?:@[^/]+\/)?[^/]+(?=\/)/.exec(source)?.[0];

interface SourceMap {
  sections: { map: { sources: string[] } }[];
}

/** The sources of a built script. Its map goes, and the lines that name it: nobody needs them. */
function takeSources(script: string): string[] {
  const map = `${script}.map`;
  const { sections } = JSON.parse(readFileSync(map, 'utf8')) as SourceMap;
  rmSync(map);
  writeFileSync(script, readFileSync(script, 'utf8').replace(/(\n\/\/# \w+=\S+)+\s*$/, '\n'));
  return sections.flatMap((section) => section.map.sources);
}

/** What a package needs, as Node.js finds it. */
function withDependencies(folder: string, known = new Set<string>()): Set<string> {
  if (known.has(folder)) return known;
  known.add(folder);
  for (const name of Object.keys(readPackage(folder).dependencies ?? {})) {
    let place = folder;
    while (place !== '.' && !existsSync(join(place, 'node_modules', name))) place = dirname(place);
    const found = join(place, 'node_modules', name);
    if (!name.startsWith('@types/') && existsSync(found)) withDependencies(found, known);
  }
  return known;
}

/** These come as one file that has their own packages in it. */
const bundled = ['node_modules/mqtt'];

/** Parts of React Native, which leave its text out. */
const isOfReactNative = (name: string) => name.startsWith('@react-native/') || name.startsWith('metro-');

function licenseOf(folder: string): string {
  const { name, version, license } = readPackage(folder);
  const place = isOfReactNative(name) ? 'node_modules/react-native' : folder;
  const texts = readdirSync(place)
    .filter((file) => /^(licen[cs]e|copying|notice)/i.test(file))
    .map((file) => readFileSync(join(place, file), 'utf8').trim());
  return [`${name} ${version} (${license})`, ...texts].join('\n\n');
}

/** Puts the licence texts of everything by others that a built browser app holds beside it. */
export function writeLicenses(folder: string, workerSources: readonly string[]): void {
  const scripts = readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.js.map'))
    .map((file) => join(folder, file.slice(0, -'.map'.length)));
  const sources = [...scripts.flatMap(takeSources), ...workerSources];
  const shipped = sources.flatMap((source) => packageOf(source) ?? []);
  const packages = new Set([...shipped, ...bundled.flatMap((name) => [...withDependencies(name)])]);
  const typeface = `Manrope\n\n${readFileSync('src/res/fonts/OFL.txt', 'utf8').trim()}`;
  const texts = [...new Set([...packages].sort().map(licenseOf)), typeface];
  writeFileSync(join(folder, 'licenses.txt'), `${texts.join(`\n\n${'-'.repeat(80)}\n\n`)}\n`);
}
