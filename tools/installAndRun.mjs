// What `run.mjs` does. Plain JavaScript without packages, because on a fresh clone it is this file that installs them,
// and a newer Node.js where the machine's is too old.
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  appendFileSync,
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { delimiter, dirname, join, resolve } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

const parent = process.ppid;

const root = fileURLToPath(new URL('..', import.meta.url));
process.chdir(root);

const endings = ['SIGINT', 'SIGTERM', 'SIGHUP'];

const lock = '.cache/installing';

function isRunning(pid) {
  try {
    process.kill(pid, 0);
    return true;
  } catch (error) {
    return error.code !== 'ESRCH';
  }
}

/** A command that was killed leaves its lock, and may leave its npm at work. Without either the lock counts for nothing. */
function isHeld() {
  try {
    return readFileSync(lock, 'utf8').split(' ').map(Number).some(isRunning);
  } catch {
    return true; // Taken away just now: the next try will tell.
  }
}

/** Two commands that install at once break each other's files, so the second waits. Answers what ends the turn. */
async function takeTurn() {
  mkdirSync(dirname(lock), { recursive: true });
  for (let tries = 1; ; tries++) {
    try {
      writeFileSync(lock, String(process.pid), { flag: 'wx' });
      break;
    } catch (error) {
      if (error.code !== 'EEXIST') throw error;
    }
    if (!isHeld()) rmSync(lock, { force: true });
    else if (tries === 4)
      console.log(`Waiting for another command to install packages (else delete ${lock}) …`);
    await setTimeout(300);
  }
  const end = () => rmSync(lock, { force: true });
  process.once('exit', end);
  return () => {
    process.off('exit', end);
    end();
  };
}

/** Installs what the folder's lock file names, unless that has been done. */
async function installPackages(folder, what) {
  const stamp = join(folder, 'node_modules/.installed-lock');
  const wanted = createHash('sha256')
    .update(readFileSync(join(folder, 'package-lock.json')))
    .digest('hex');
  const found = existsSync(stamp) ? readFileSync(stamp, 'utf8') : undefined;
  if (found === wanted) return;

  console.log(`Installing ${what} …`);
  // An installation that broke off leaves no stamp, and npm can't tell what it lacks: that one begins anew.
  rmSync(stamp, { force: true });
  const npm = spawn('npm', [found === undefined ? 'ci' : 'install', '--loglevel=error'], {
    cwd: folder,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  });
  if (npm.pid) appendFileSync(lock, ` ${npm.pid}`);
  // After Ctrl-C npm would go on for a while, in the way of the next start.
  const end = () => npm.kill('SIGKILL');
  for (const signal of endings) process.once(signal, end);
  const status = await new Promise((resolve) => npm.once('close', resolve));
  for (const signal of endings) process.off(signal, end);
  if (status !== 0) process.exit(status ?? 130);
  writeFileSync(stamp, wanted);
}

/** The program that runs the scripts: this one, or the one that `tools/node` names if this one is too old. */
async function recentNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major > 22 || (major === 22 && minor >= 13)) return process.execPath;

  const folder = '.cache/node';
  cpSync('tools/node', folder, { recursive: true });
  await installPackages(folder, 'a newer Node.js');
  const packages = join(folder, 'node_modules');
  // Of the packages for all kinds of machines npm installs the one for this kind.
  const installed = readdirSync(packages).find((name) => name.startsWith('node-'));
  if (!installed) {
    console.error(`Node.js 22.13 or newer is needed; this is ${process.version}.`);
    process.exit(1);
  }
  return resolve(packages, installed, 'bin', process.platform === 'win32' ? 'node.exe' : 'node');
}

const endTurn = await takeTurn();
const node = await recentNode();
// What the scripts start by the name "node" is the same one.
process.env.PATH = dirname(node) + delimiter + process.env.PATH;
await installPackages('.', 'packages');
endTurn();

const [script, ...args] = process.argv.slice(2);
const child = spawn(node, ['--import', 'tsx', script, ...args], { stdio: 'inherit' });

// Ctrl-C reaches the script by itself, as it shares this terminal; other signals are passed on.
process.on('SIGINT', () => {});
for (const signal of ['SIGTERM', 'SIGHUP']) process.on(signal, () => child.kill(signal));
child.on('exit', (code, signal) => process.exit(code ?? (signal === 'SIGINT' ? 130 : 1)));

// Between npm and this script stands a shell, which passes no signal on: whoever ends npm ends these two only. Without
// npm the script may well outlive the shell that it was started in.
if (process.env.npm_lifecycle_script?.includes('tools/run.mjs')) {
  while (process.ppid === parent) await setTimeout(200);
  child.kill('SIGTERM');
}
