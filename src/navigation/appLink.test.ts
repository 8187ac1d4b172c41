/*
 * Compares the whole result of `readAppLink` for a table of links, then tries `isAppLink` on one
 * address of each sort.
 */
import { isAppLink, readAppLink } from './appLink';

// In the last row `i=2` replaces `i=1`, and the bare `i` has no value and is dropped, which leaves
// '2'.
it.each([
  ['a shared folder', 'https://app.example/?a=quillet&t=sp&i=abc', { kind: 'sharedFolder', id: 'abc' }],
  ['a shared colour, its id as it came', 'app://x/?t=si&i=a%2Fb', { kind: 'sharedItem', id: 'a%2Fb' }],
  [
    'a job for an invited person',
    'app://x/?t=jobs&i=7&e=eva%40example.com',
    { kind: 'job', id: '7', invitee: 'eva@example.com' },
  ],
  ['a job for nobody', 'app://x/?t=jobs&i=7', { kind: 'none' }],
  ['words in the place of the address', 'app://x/?t=jobs&i=7&e=Call%20555%20now', { kind: 'none' }],
  ['a damaged e-mail address', 'app://x/?t=jobs&i=7&e=%E0%A4%A', { kind: 'none' }],
  ['an unknown kind', 'app://x/?t=zz&i=7', { kind: 'none' }],
  ['a name that occurs twice', 'app://x/?t=sp&i=1&i=2&i', { kind: 'sharedFolder', id: '2' }],
])('reads %s', (_, url, link) => expect(readAppLink(url)).toEqual(link));

// Split at its slashes the first address gives three parts and the second one; more than two are
// needed.
it('takes only addresses with two slashes for links into the app', () => {
  expect(['app://x?t=sp', 'tel:+4912'].map(isAppLink)).toEqual([true, false]);
});
