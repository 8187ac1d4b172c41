import { createServer } from 'node:net';

/** `preferred`, or the next port that nobody listens on. */
export async function freePort(preferred: number): Promise<number> {
  const isFree = (host?: string) =>
    new Promise<boolean>((answer) => {
      const probe = createServer();
      probe.once('error', () => answer(false));
      probe.listen(preferred, host, () => probe.close(() => answer(true)));
    });
  return (await isFree()) && (await isFree('127.0.0.1')) ? preferred : freePort(preferred + 1);
}
