import { createServer, type Server } from 'node:net';

/** Nothing when somebody else listens there. */
const listen = (port: number, host?: string) =>
  new Promise<Server | undefined>((answer) => {
    const server = createServer();
    server.once('error', () => answer(undefined));
    server.listen(port, host, () => answer(server));
  });

async function isFree(port: number, host?: string): Promise<boolean> {
  const probe = await listen(port, host);
  if (!probe) return false;
  await new Promise((closed) => probe.close(closed));
  return true;
}

/** `preferred`, or the next port that nobody listens on. */
export async function freePort(preferred: number): Promise<number> {
  return (await isFree(preferred)) && (await isFree(preferred, '127.0.0.1'))
    ? preferred
    : freePort(preferred + 1);
}

const distanceOfClaims = 10_000;

/**
 * Like `freePort`, for a program that listens only later: whoever else claims a port at this moment gets another.
 * A second port stands for the claim, as the system frees it with this process.
 */
export async function claimPort(preferred: number): Promise<number> {
  const claim = await listen(preferred + distanceOfClaims, '127.0.0.1');
  claim?.unref();
  if (claim && (await freePort(preferred)) === preferred) return preferred;
  claim?.close();
  return claimPort(preferred + 1);
}
