/*
 * Draws a share banner with a logo above the texts: the active package's own if it has one,
 * otherwise the edition's. A package logo is measured first and then loaded at the right width,
 * and the edition's logo takes over if either step fails or comes too late. Both steps report
 * through `useHoldPicture`, so that the shared picture waits for them.
 */
import { type ReactNode, use, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { contrastingHex } from '@/color/contrastingHex';
import { themeProvider } from '@/theme/themeManager';
import { ArrivingPicture } from './ArrivingPicture';
import { BannerTexts } from './BannerTexts';
import { PackagedPicture } from './PackagedPicture';
import { PicturePartsContext, useHoldPicture } from './pictureParts';
import type { ShareAsImageHeaderProps } from './ShareAsImageHeader';

/**
 * Both logos have this height. The edition's comes out at 50 × 802 / 166, about 242 wide.
 */
const logoHeight = 50;
/** The width of the edition's own logo by its height. */
const editionAspectRatio = 802 / 166;

/** Has room for a wide logo above the texts. */
export function MirvoShareAsImageHeader({ title, subTitle }: ShareAsImageHeaderProps) {
  const packageLogo = useCurrentUser().active_subscription?.theme?.images?.splash?.png;
  const { colors, images } = themeProvider;
  const { background } = colors.primary;
  const editionLogo = <PackagedPicture source={images.bannerLogo} resizeMode="contain" style={styles.logo} />;
  return (
    <View style={[styles.banner, { backgroundColor: background }]}>
      {packageLogo ? <PackageLogo address={packageLogo}>{editionLogo}</PackageLogo> : editionLogo}
      <BannerTexts title={title} subTitle={subTitle} color={contrastingHex(background)} />
    </View>
  );
}

interface PackageLogoProps {
  address: string;
  /** Stands in its place when it can't be had. */
  children: ReactNode;
}

/** As wide as its picture is at the height of the logo. */
function PackageLogo({ address, children }: PackageLogoProps) {
  const { isLate } = use(PicturePartsContext);
  const [aspectRatio, setAspectRatio] = useState<number>();
  const [isMissing, setMissing] = useState(false);
  // Done as soon as the size is known or can't be had. After that `ArrivingPicture` does its own
  // holding while the picture loads.
  useHoldPicture(isMissing || aspectRatio !== undefined);
  // The width must be known before the picture is laid out. A picture of 300 × 100 gives a ratio
  // of 3 and thus a logo 150 wide.
  useEffect(() => {
    Image.getSize(
      address,
      (width, height) => setAspectRatio(width / height),
      () => setMissing(true),
    );
  }, [address]);
  if (aspectRatio) {
    return (
      <ArrivingPicture
        address={address}
        resizeMode="contain"
        style={[styles.logo, { width: logoHeight * aspectRatio }]}
      >
        {children}
      </ArrivingPicture>
    );
  }
  // Stays empty while the size is still awaited, so the edition's logo doesn't flash up before the
  // package's.
  return isMissing || isLate ? children : null;
}

const styles = StyleSheet.create({
  banner: { width: '100%', gap: 12, paddingVertical: 4, paddingHorizontal: 12 },
  logo: { height: logoHeight, width: logoHeight * editionAspectRatio, marginLeft: 12 },
});
