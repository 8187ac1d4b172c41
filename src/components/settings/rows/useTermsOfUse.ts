/*
 * Picks the link to the terms of use and decides whether to offer it.
 */
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { navigationService } from '@/navigation/navigationService';
import { host } from '@/platform/host';
import { themeProvider } from '@/theme/themeManager';

/** Whether there are terms to show, and what opens them. */
export function useTermsOfUse(): [show: boolean, open: () => void] {
  // Undefined when there is no subscription or its theme has no such link.
  const packageLink = useCurrentUser().active_subscription?.theme?.links?.terms_of_use;
  const { auth, chinese } = themeProvider.options;
  // In China the theme's own address comes first; if it is missing or empty, the link of the
  // subscription is used.
  const link = (host.china && chinese?.termsAndConditionsURL) || packageLink;
  // `open` passes on whatever link there is, even none, so callers should offer it only when
  // `show` is true.
  return [Boolean(link) && !auth?.disableAccountCreation, () => void navigationService.openURL(link)];
}
