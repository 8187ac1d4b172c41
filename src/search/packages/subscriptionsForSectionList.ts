import { CurrentUser } from '@/account/CurrentUser';

/** The account's packages for a list of two sections: those of the platform and the account's own. */
export function subscriptionsForSectionList(
  user: Pick<typeof CurrentUser, 'sortedSubscriptions'> = CurrentUser,
) {
  const packages = user.sortedSubscriptions();
  return [
    { key: 'platform-subs', data: packages.filter((item) => item.is_platform_default === true) },
    { key: 'other-subs', data: packages.filter((item) => item.is_platform_default === false) },
  ];
}
