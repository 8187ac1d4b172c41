import { lanNetwork } from 'lan-network';

const thisMachine = ['localhost', '127.0.0.1', '::1'];
const allAddresses = ['0.0.0.0', '::'];

/** Docker and VPNs have networks of their own; phones are in the one with the way out. */
async function networkName(): Promise<string> {
  const { address, internal } = await lanNetwork();
  return internal ? 'localhost' : address;
}

async function nameOf(host: string): Promise<string> {
  if (thisMachine.includes(host)) return 'localhost';
  if (allAddresses.includes(host)) return networkName();
  return host.includes(':') ? `[${host}]` : host;
}

/** Where a server that listens on `host` is found by all whom it answers. The port comes behind it. */
export const ownAddress = async (host: string): Promise<string> => `http://${await nameOf(host)}`;
