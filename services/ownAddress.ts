import { networkInterfaces } from 'node:os';

const thisMachine = ['localhost', '127.0.0.1', '::1'];
const allAddresses = ['0.0.0.0', '::'];

const networkAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((address) => address?.family === 'IPv4' && !address.internal)?.address;

function nameOf(host: string): string {
  if (thisMachine.includes(host)) return 'localhost';
  if (allAddresses.includes(host)) return networkAddress() ?? 'localhost';
  return host.includes(':') ? `[${host}]` : host;
}

/** Where a server that listens on `host` is found by all whom it answers. */
export const ownAddress = (host: string, port: number): string => `http://${nameOf(host)}:${port}`;
