import { cp, mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { launchServices } from './launchServices';

export interface TestServices {
  url: string;
  /** Copies the data while the server runs. Gives the folder of the copy. */
  copyData(): Promise<string>;
  /** Ends the server and starts it again at the same address, over the same data or a copy of them. */
  restart(copy?: string, more?: Record<string, string>): Promise<void>;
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
  const copies = `${dataDir}-copies`;
  let copyCount = 0;
  let running = await launchServices(dataDir, port, environment);
  return {
    get url() {
      return running.url;
    },
    async copyData() {
      const copy = join(copies, String(copyCount++));
      await cp(dataDir, copy, { recursive: true });
      return copy;
    },
    async restart(copy, more) {
      await running.end();
      if (copy) {
        await rm(dataDir, { recursive: true });
        await cp(copy, dataDir, { recursive: true });
      }
      running = await launchServices(dataDir, Number(new URL(running.url).port), { ...environment, ...more });
    },
    async close() {
      await running.end();
      for (const folder of [dataDir, copies]) await rm(folder, { recursive: true, force: true });
    },
  };
}
