/*
 * Starts from conditions that allow browsing and changes at most one of them per row.
 */
import { settings } from '@/platform/settings';
import { isPaintBrowseEnabled } from './isPaintBrowseEnabled';

const allowed = {
  enabled: true,
  isColorZephor: true,
  email: settings.developerEmails[0],
  developerOptionsEnabled: true,
  colorFamilyBrowsingEnabled: true,
  packageId: 2131,
};

// An undefined among the changes still overwrites the allowed value when spread. A text of blanks
// counts as none, and the package id may be a number or text.
it.each([
  [{}, true],
  [{ textSearch: '  ' }, true],
  [{ packageId: '2131' }, true],
  [{ packageId: undefined }, false],
  [{ email: 'painter@example.com' }, false],
  [{ developerOptionsEnabled: undefined }, false],
  [{ hasColorSearch: true }, false],
  [{ textSearch: 'red' }, false],
])('with %j answers %s', (changes, isEnabled) => {
  expect(isPaintBrowseEnabled({ ...allowed, ...changes })).toBe(isEnabled);
});
