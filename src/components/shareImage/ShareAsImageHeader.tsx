import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { contrastingHex } from '@/color/contrastingHex';
import { Brands } from '@/res/Images';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/text/Text';

interface ShareAsImageHeaderProps {
  title: string;
  subTitle: string;
  /** The logo stands, or can't be had. */
  onLoad: () => void;
}

function editionLogo(): ImageSourcePropType {
  if (themeManager.isColorZephor) return Brands.colorZephor.byQuillet;
  return themeManager.isPelmont ? Brands.pelmont.tolvaneLogo1 : themeProvider.images.bannerLogo;
}

/** The banner of a picture that the user shares. */
export function ShareAsImageHeader({ title, subTitle, onLoad }: ShareAsImageHeaderProps) {
  const packageTheme = useCurrentUser().active_subscription?.theme;
  const { colors } = themeProvider;
  const { isColorZephor, isBrantix, useCloudTheme } = themeManager;
  const packageLook = isColorZephor || isBrantix || !useCloudTheme ? undefined : packageTheme;
  const backgroundColor = packageLook?.colors?.splashBackgroundColor || colors.primary.background;
  const color = packageLook ? contrastingHex(backgroundColor) : colors.primary.content;
  const packageLogo = themeManager.isPelmont ? undefined : packageLook?.images?.splash?.png;
  const load = { onLoad, onError: onLoad, resizeMode: 'contain', style: styles.logo } as const;
  return (
    <View style={[styles.banner, { backgroundColor }]}>
      {packageLogo ? <Picture {...load} address={packageLogo} /> : <Image {...load} source={editionLogo()} />}
      <View style={styles.texts}>
        <Text textSize={24} fontWeight="600" color={color}>
          {title}
        </Text>
        <Text textSize={12} fontWeight="300" color={color}>
          {subTitle}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', height: 100, paddingVertical: 4, paddingHorizontal: 12 },
  // Browsers would give a packaged picture its own width.
  logo: { width: 92, height: 92 },
  texts: { flex: 1, justifyContent: 'center', gap: 4, paddingHorizontal: 12 },
});
