import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { launchServices } from './launchServices';

export interface TestServices {
  url: string;
  /** Ends the server and starts it again over the same data. */
  restart(): Promise<void>;
  close(): Promise<void>;
}

/**
 * The local services with fresh data for one test file. They run in a process of their own: the set-up of the
 * app's tests replaces much of what a server needs.
 */
export async function startTestServices({
  port = 0,
  environment = {},
}: {
  port?: number;
  environment?: Record<string, string>;
} = {}): Promise<TestServices> {
  const dataDir = await mkdtemp(join(tmpdir(), 'services-test-'));
  let running = await launchServices(dataDir, port, environment);
  return {
    get url() {
      return running.url;
    },
    async restart() {
      await running.end();
      running = await launchServices(dataDir, port, environment);
    },
    async close() {
      await running.end();
      await rm(dataDir, { recursive: true, force: true });
    },
  };
}
