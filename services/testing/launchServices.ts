import { fork } from 'node:child_process';
import { once } from 'node:events';

/** Starts the local services in a process of their own, over the data in a folder. */
export async function launchServices(dataDir: string, port = 0) {
  const child = fork('services/main.ts', {
    execArgv: ['--import', 'tsx'],
    env: { ...process.env, SERVICES_PORT: String(port), SERVICES_DATA_DIR: dataDir },
    silent: true,
  });
  const [url] = (await once(child, 'message')) as [string];
  const end = async () => {
    child.kill('SIGTERM');
    await once(child, 'exit');
  };
  return { url, end };
}
