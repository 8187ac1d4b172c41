import { execFile } from 'node:child_process';
import { promisify } from 'node:util';

const folders: Partial<Record<NodeJS.Platform, string>> = { darwin: 'osx-bin', win32: 'win64-bin' };
const compiler = `node_modules/hermes-compiler/hermesc/${folders[process.platform] ?? 'linux64-bin'}/hermesc`;

/** Fails where the code has syntax that Node's engine knows, but the one on phones doesn't. */
export const compileForHermes = (bundle: string) =>
  promisify(execFile)(compiler, ['-O0', '-w', '-emit-binary', '-out', `${bundle}.hbc`, bundle]);
