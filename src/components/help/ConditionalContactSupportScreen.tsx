import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ComingPage } from '@/navigation/ComingPage';
import { links } from '@/platform/links';
import { settings } from '@/platform/settings';
import { themeManager } from '@/theme/themeManager';

/** The Daxmoor edition's support is a page of the partner's, outside of the app. */
export const ConditionalContactSupportScreen = () =>
  themeManager.isDaxmoor ? <PartnerSupport /> : <ComingPage text="Here you will write to our support." />;

function PartnerSupport() {
  const navigation = useNavigation();
  useEffect(() => {
    const leave = () =>
      setTimeout(() => navigation.isFocused() && navigation.canGoBack() && navigation.goBack(), 0);
    links.open(settings.partnerSupportUrl).then(leave, leave);
  }, [navigation]);
  return null;
}
