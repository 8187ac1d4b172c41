/*
 * Sorts a flat list of profiles into titled sections for a section list. The key order of
 * `groupTitles` fixes the order of the sections, whatever order the caller names the groups in.
 */
import type { ProfileEntry } from '@/color/cmyk/ProfileEntry';
import { strings } from '@/i18n/strings';

export type ProfileGroup = ProfileEntry['group'] | 'standard';

/**
 * Titles are functions, so the strings are read when the sections are built and not when the
 * module loads.
 */
const groupTitles: Record<ProfileGroup, () => string> = {
  recommended: () => 'Recommended',
  reference: () => 'Reference Conditions',
  legacy: () => strings.settings.profile_group_legacy,
  standard: () => strings.settings.profile_group_standard,
  user: () => strings.settings.profile_group_user,
};

/**
 * `Object.keys` returns such keys in the order they are written, so moving a line above moves a
 * section on the page.
 */
export const profileGroups = Object.keys(groupTitles) as ProfileGroup[];

/** The row that imports a profile stands among those of the user. */
const importRow = { id: '__import__' } as const;

type ProfileRowData = ProfileEntry | typeof importRow;

interface Choice {
  groups: readonly ProfileGroup[];
  allowImport: boolean;
}

/** Groups without a row are left out. */
export const profileSections = (profiles: readonly ProfileEntry[], { groups, allowImport }: Choice) =>
  profileGroups
    .filter((group) => groups.includes(group))
    .map((group) => {
      // `filter` makes a new array, so the push below leaves the caller's list as it was.
      const data: ProfileRowData[] = profiles.filter((profile) => profile.group === group);
      // Comes before the check for empty groups, so the user's group shows even when it holds no
      // profile.
      if (group === 'user' && allowImport) data.push(importRow);
      return { title: groupTitles[group](), data };
    })
    .filter(({ data }) => data.length > 0);
