// `npm run format`: puts code into the form that `npm test` asks for.
import { runScript } from './lib/runScript';

void runScript('node_modules/@biomejs/biome/bin/biome', ['check', '--write', ...process.argv.slice(2)]).then(
  ({ ok, output }) => {
    console.log(output.trimEnd());
    process.exit(ok ? 0 : 1);
  },
);
