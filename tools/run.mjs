// Runs a script of this project: `node tools/run.mjs tools/start.ts`. Versions of Node.js that can't even read the file
// that does it, or can't install what it needs, say so here.
const [major] = process.versions.node.split('.').map(Number);
if (major < 18) {
  console.error(`Node.js 20 or newer is needed; this is ${process.version}.`);
  process.exit(1);
}
void import('./installAndRun.mjs');
