/*
 * Chooses between the app's own support page and a partner's page. The partner's case draws
 * nothing: it opens the link when mounted and then goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useEffect } from 'react';
import { links } from '@/platform/links';
import { settings } from '@/platform/settings';
import { themeManager } from '@/theme/themeManager';
import { ContactSupportScreen } from './support/ContactSupportScreen';

/** The Daxmoor edition's support is a page of the partner's, outside of the app. */
export const ConditionalContactSupportScreen = (props: ComponentProps<typeof ContactSupportScreen>) =>
  themeManager.isDaxmoor ? <PartnerSupport /> : <ContactSupportScreen {...props} />;

function PartnerSupport() {
  const navigation = useNavigation();
  useEffect(() => {
    // Runs after success and failure alike, so the blank page never stays because a link failed.
    const leave = () =>
      setTimeout(() => navigation.isFocused() && navigation.canGoBack() && navigation.goBack(), 0);
    links.open(settings.partnerSupportUrl).then(leave, leave);
  }, [navigation]);
  return null;
}
