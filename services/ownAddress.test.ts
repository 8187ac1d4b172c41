import os from 'node:os';
import { ownAddress } from './ownAddress';

const rest = { netmask: '', mac: '', cidr: null };

it.each([
  ['this machine alone', '127.0.0.1', 'http://localhost:4100'],
  ['all machines of the network', '0.0.0.0', 'http://192.0.2.7:4100'],
  ['those with newer addresses too', '::', 'http://192.0.2.7:4100'],
  ['one network', 'fd00::2', 'http://[fd00::2]:4100'],
])('can be used by %s', (_, host, expected) => {
  jest.spyOn(os, 'networkInterfaces').mockReturnValue({
    lo: [{ ...rest, family: 'IPv4', address: '127.0.0.1', internal: true }],
    eth0: [
      { ...rest, family: 'IPv6', address: 'fd00::7', internal: false, scopeid: 0 },
      { ...rest, family: 'IPv4', address: '192.0.2.7', internal: false },
    ],
  });
  expect(ownAddress(host, 4100)).toBe(expected);
});
