/*
 * Draws the banner at the top of a shared picture: a logo beside the title and subtitle. Mirvo has
 * a layout of its own; the other editions share `Banner`, which takes colours and logo from the
 * active package where the edition allows it and from the edition otherwise.
 */
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { contrastingHex } from '@/color/contrastingHex';
import { Brands } from '@/res/Images';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ArrivingPicture } from './ArrivingPicture';
import { BannerTexts } from './BannerTexts';
import { MirvoShareAsImageHeader } from './MirvoShareAsImageHeader';
import { PackagedPicture } from './PackagedPicture';

export interface ShareAsImageHeaderProps {
  title: string;
  subTitle: string;
}

/**
 * Color Zephor is checked first, so it wins should both flags be set.
 */
function editionLogo(): ImageSourcePropType {
  if (themeManager.isColorZephor) return Brands.colorZephor.byQuillet;
  return themeManager.isPelmont ? Brands.pelmont.tolvaneLogo1 : themeProvider.images.bannerLogo;
}

/** The banner of a picture that the user shares. */
export const ShareAsImageHeader = (props: ShareAsImageHeaderProps) =>
  themeManager.isMirvo ? <MirvoShareAsImageHeader {...props} /> : <Banner {...props} />;

function Banner({ title, subTitle }: ShareAsImageHeaderProps) {
  const packageTheme = useCurrentUser().active_subscription?.theme;
  const { colors } = themeProvider;
  const { isColorZephor, isBrantix, isPelmont, useCloudTheme } = themeManager;
  // When this is `undefined`, background, text colour and logo all fall back to the edition's.
  const packageLook = isColorZephor || isBrantix || !useCloudTheme ? undefined : packageTheme;
  const backgroundColor = packageLook?.colors?.splashBackgroundColor || colors.primary.background;
  // A package can bring any background, so the text colour is worked out from it. The edition's
  // own content colour is used only with the edition's own look.
  const color = packageLook ? contrastingHex(backgroundColor) : colors.primary.content;
  // Pelmont may take a package's colours but keeps its own logo. Without an address
  // `ArrivingPicture` shows its children right away.
  const packageLogo = isPelmont ? undefined : packageLook?.images?.splash?.png;
  return (
    <View style={[styles.banner, { backgroundColor }]}>
      <ArrivingPicture address={packageLogo} resizeMode="contain" style={styles.logo}>
        <PackagedPicture source={editionLogo()} resizeMode="contain" style={styles.logo} />
      </ArrivingPicture>
      <BannerTexts title={title} subTitle={subTitle} color={color} />
    </View>
  );
}

/**
 * A logo of 92 and the padding of 4 above and below make up the minimum height of 100.
 */
const styles = StyleSheet.create({
  banner: { flexDirection: 'row', minHeight: 100, paddingVertical: 4, paddingHorizontal: 12 },
  // Browsers would give a packaged picture its own width.
  logo: { width: 92, height: 92 },
});
