/*
 * Shows the banner logo of the menu, which opens the active package's about page when pressed.
 */
import { StyleSheet } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { navigationService } from '@/navigation/navigationService';
import { moderateScale, scale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { BannerLogo } from '@/ui/BannerLogo';

/** Leads to the page about the active content package, if it has one. */
export function SideMenuBannerLogo() {
  // Without an active subscription the empty object leaves both values undefined, so there is
  // neither label nor link.
  const { brand_name, theme } = useCurrentUser().active_subscription ?? {};
  const aboutUrl = theme?.links?.about_url;
  const { isPelmont } = themeManager;
  return (
    <BannerLogo
      useHorizontalIfAvailable
      useSplashColor={!isPelmont}
      accessibilityLabel={brand_name}
      onPress={aboutUrl ? () => void navigationService.openURL(aboutUrl) : undefined}
      style={[styles.banner, isPelmont ? styles.pelmont : styles.others]}
    />
  );
}

/**
 * Padding in percent counts from the parent's width, at top and bottom too: a width of 300 gives
 * 30 on each side for '10%'.
 */
const styles = StyleSheet.create({
  banner: { width: '100%', height: moderateScale(120) },
  pelmont: { padding: '10%' },
  others: { paddingHorizontal: '12.5%', paddingVertical: scale(12) },
});
