/*
 * Draws the top of the release notes: two stacked pictures when isColorZephor is set, or else the
 * banner logo.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { Brands, Features } from '@/res/Images';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { BannerLogo } from '@/ui/BannerLogo';

export function ReleaseNotesImage() {
  // The logo takes two fifths of the app's height, so 320 of 800. It gets that inline because the
  // height is known only while rendering; the two pictures have fixed heights from the style
  // sheet.
  const { height } = useAppDims();
  if (!themeManager.isColorZephor) {
    return <BannerLogo style={[styles.logo, { height: 0.4 * height }]} />;
  }
  return (
    <View style={styles.pictures}>
      <Image source={Brands.colorZephor.byQuillet} resizeMode="contain" style={styles.brand} />
      <Image source={Features.match.colorZephorDefault} resizeMode="contain" style={styles.feature} />
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { width: '75%', alignSelf: 'center', marginTop: verticalScale(24) },
  pictures: { alignItems: 'center', paddingTop: verticalScale(24) },
  brand: { width: '75%', height: scale(64) },
  feature: { width: '75%', height: verticalScale(180), marginVertical: verticalScale(12) },
});
