/*
 * Shows the logo in a box of fixed height and opens the package's about_url on a press. Without
 * that address openURL answers false and nothing opens.
 */
import { View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { BannerLogo } from '@/ui/BannerLogo';
import { navigationService } from '../navigationService';

/** Leads to the page about the active content package, if it has one. */
export function SideMenuBannerLogo() {
  const aboutUrl = useCurrentUser().active_subscription?.theme?.links?.about_url;
  const openAbout = () => void navigationService.openURL(aboutUrl);
  const { isPelmont } = themeManager;
  const backgroundColor = isPelmont ? themeProvider.colors.banner?.background : undefined;
  // Percentages of padding refer to the width: at 300 points isPelmont gets 30 on all four sides,
  // the others 37.5 left and right only.
  return (
    <View
      style={[
        { height: scale(120), width: '100%', backgroundColor },
        isPelmont ? { padding: '10%' } : { paddingHorizontal: '12.5%' },
      ]}
    >
      <BannerLogo
        useHorizontalIfAvailable
        useSplashColor={!isPelmont}
        onPress={openAbout}
        style={{ width: '100%', height: '100%' }}
      />
    </View>
  );
}
