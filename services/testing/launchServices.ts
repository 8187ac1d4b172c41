import { fork } from 'node:child_process';
import { once } from 'node:events';

/** Starts the local services in a process of their own, over the data in a folder. */
export async function launchServices(dataDir: string, port = 0, environment: Record<string, string> = {}) {
  const child = fork('services/main.ts', {
    execArgv: ['--import', 'tsx'],
    env: { ...process.env, SERVICES_PORT: String(port), SERVICES_DATA_DIR: dataDir, ...environment },
    // Faults of the server show among the output of the tests.
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  const ended = once(child, 'exit');
  const failed = ended.then(() => {
    throw new Error('The services ended before they had started');
  });
  const [url] = (await Promise.race([once(child, 'message'), failed])) as [string];
  const end = async () => {
    child.kill('SIGTERM');
    await ended;
  };
  return { url, end };
}
