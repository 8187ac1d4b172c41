import { fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

export interface TestServices {
  url: string;
  /** Ends the server and starts it again over the same data. */
  restart(): Promise<void>;
  close(): Promise<void>;
}

async function launch(dataDir: string, port: number) {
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

/**
 * The local services with fresh data for one test file. They run in a process of their own: the set-up of the
 * app's tests replaces much of what a server needs.
 */
export async function startTestServices({ port = 0 } = {}): Promise<TestServices> {
  const dataDir = await mkdtemp(join(tmpdir(), 'services-test-'));
  let running = await launch(dataDir, port);
  return {
    get url() {
      return running.url;
    },
    async restart() {
      await running.end();
      running = await launch(dataDir, port);
    },
    async close() {
      await running.end();
      await rm(dataDir, { recursive: true, force: true });
    },
  };
}
