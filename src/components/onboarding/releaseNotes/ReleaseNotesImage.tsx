import { Image, StyleSheet, View } from 'react-native';
import { useAppDims } from '@/app/hooks/storeHooks';
import { Brands, Features } from '@/res/Images';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager } from '@/theme/themeManager';
import { BannerLogo } from '@/ui/BannerLogo';

export function ReleaseNotesImage() {
  const { width, height } = useAppDims();
  const pictureWidth = 0.75 * width;
  if (!themeManager.isColorZephor) {
    return <BannerLogo style={[styles.logo, { width: pictureWidth, height: 0.4 * height }]} />;
  }
  return (
    <View style={styles.pictures}>
      <Image
        source={Brands.colorZephor.byQuillet}
        resizeMode="contain"
        style={{ width: pictureWidth, height: scale(64) }}
      />
      <Image
        source={Features.match.colorZephorDefault}
        resizeMode="contain"
        style={[styles.feature, { width: pictureWidth }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginTop: verticalScale(24) },
  pictures: { alignItems: 'center', paddingTop: verticalScale(24) },
  feature: { height: verticalScale(180), marginVertical: verticalScale(12) },
});
