/*
 * Checks the text for download sizes and the grouping of profiles into sections. The size cases
 * sit around the limits between units, and the grouping cases compare only the ids in each
 * section, so translated titles don't matter.
 */
import type { ProfileEntry } from '@/color/cmyk/ProfileEntry';
import { initTranslations } from '@/i18n/translate';
import { profileGroups, profileSections } from './profileSections';
import { profileSizeText } from './profileSizeText';

// Runs before the cases because `profileSections` reads some titles from `strings`.
beforeAll(initTranslations);

// 654,372 / 1024 is about 639.04 and loses its decimals, as amounts from 10 up do; 5,000,000 bytes
// are about 4.77 MB and keep one.
it.each([
  [0, ''],
  [1023, '1023 B'],
  [1024, '1.0 KB'],
  [10 * 1024, '10 KB'],
  [654_372, '639 KB'],
  [1_048_576, '1.0 MB'],
  [5_000_000, '4.8 MB'],
])('%s bytes', (bytes, text) => expect(profileSizeText(bytes)).toBe(text));

const profile = (id: string, group: ProfileEntry['group']): ProfileEntry => ({
  id,
  group,
  name: id,
  description: '',
  bytes: 1,
  iccVersion: '2',
  state: 'cached',
});

it('keeps the order of the groups and leaves empty ones out', () => {
  // Given in the reverse of the expected order, so a result in input order would fail.
  const profiles = [profile('mine', 'user'), profile('old', 'legacy'), profile('best', 'recommended')];
  const rows = (...choice: Parameters<typeof profileSections>) =>
    profileSections(...choice).map(({ data }) => data.map(({ id }) => id));

  expect(rows(profiles, { groups: profileGroups, allowImport: true })).toEqual([
    ['best'],
    ['old'],
    ['mine', '__import__'],
  ]);
  // Without any profile the import row alone keeps the user's group alive.
  expect(rows([], { groups: profileGroups, allowImport: true })).toEqual([['__import__']]);
  // `standard` has no profiles and drops out, `user` wasn't asked for and so brings no import row,
  // and the order of the request has no effect.
  expect(rows(profiles, { groups: ['standard', 'legacy', 'recommended'], allowImport: true })).toEqual([
    ['best'],
    ['old'],
  ]);
});
