/*
 * Checks which address is named for each kind of host a server can listen on. The lookup of the
 * network is mocked, so the results don't depend on the machine that runs the tests.
 */
import { lanNetwork } from 'lan-network';
import { ownAddress } from './ownAddress';

jest.mock('lan-network');

/**
 * Fills the fields that the type demands but ownAddress doesn't read.
 */
const network = { iname: '', netmask: '', mac: '', cidr: null, family: 'IPv4', gateway: null } as const;

it.each([
  ['this machine alone', '127.0.0.1', 'http://localhost'],
  ['all machines of the network', '0.0.0.0', 'http://192.0.2.7'],
  ['those with newer addresses too', '::', 'http://192.0.2.7'],
  ['one network', 'fd00::2', 'http://[fd00::2]'],
])('can be used by %s', async (_, host, expected) => {
  jest.mocked(lanNetwork).mockResolvedValue({ ...network, address: '192.0.2.7', internal: false });
  expect(await ownAddress(host)).toBe(expected);
});

it('is "localhost" without a network', async () => {
  // The internal flag decides here, and the address beside it must not show up in the result.
  jest.mocked(lanNetwork).mockResolvedValue({ ...network, address: '127.0.0.1', internal: true });
  expect(await ownAddress('0.0.0.0')).toBe('http://localhost');
});
