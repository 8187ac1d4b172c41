/*
 * Shows one logo on a ground of matching color. Both are chosen from the same props and the active
 * package's theme: `chooseLogo` and `chooseBackground` first settle the Pelmont edition, then
 * weigh the package against the edition's own picture. The kind of logo decides the component that
 * draws it, and `onPress` decides whether it becomes a button.
 */
import { Image, type ImageSourcePropType, Pressable, StyleSheet, View, type ViewProps } from 'react-native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import type { PackageTheme } from '@/app/state/ProductSubscription';
import { Brands } from '@/res/Images';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Picture } from './Picture';

export interface BannerLogoChoice {
  /** Behind the picture, the active package's splash color. */
  useSplashColor?: boolean;
  useHorizontalIfAvailable?: boolean;
  /** The other form of the Pelmont edition's logo. */
  useAlt?: boolean;
  /** The edition's logo even where the active package has one. */
  useDefaultThemeLogo?: boolean;
}

interface BannerLogoProps extends ViewProps, BannerLogoChoice {
  onPress?: () => void;
}

/** The logo of the active content package or of the edition, as large as `style` says. */
export function BannerLogo({
  onPress,
  useSplashColor = false,
  useHorizontalIfAvailable = false,
  useAlt = false,
  useDefaultThemeLogo = false,
  accessibilityLabel,
  style,
  ...props
}: BannerLogoProps) {
  // Without a subscription this is undefined, and both choices fall back to the edition.
  const packageTheme = useCurrentUser().active_subscription?.theme;
  const choice = { useSplashColor, useHorizontalIfAvailable, useAlt, useDefaultThemeLogo };
  const logo = chooseLogo(choice, packageTheme);
  const backgroundColor = chooseBackground(choice, packageTheme);
  // A string is a package's address and goes to `Picture`; the edition's own logos are image
  // sources for `Image`.
  const picture =
    typeof logo === 'string' ? (
      <Picture address={logo} resizeMode="contain" style={styles.fill} />
    ) : (
      <Image source={logo} resizeMode="contain" style={styles.fill} />
    );
  // `style` comes after the chosen ground, so a caller's `backgroundColor` wins.
  return (
    <View {...props} style={[{ backgroundColor }, style]}>
      {onPress ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          onPress={onPress}
          style={styles.fill}
        >
          {picture}
        </Pressable>
      ) : (
        picture
      )}
    </View>
  );
}

/** A package's logo is an address. */
function chooseLogo(
  { useAlt, useDefaultThemeLogo, useHorizontalIfAvailable }: BannerLogoChoice,
  packageTheme: PackageTheme | undefined,
): ImageSourcePropType | string {
  const { pelmont, colorZephor } = Brands;
  // Settled before the package is looked at: for this edition only `useAlt` counts.
  if (themeManager.isPelmont) return useAlt ? pelmont.tolvaneLogo1 : pelmont.tolvaneLogo2;
  const { options, images } = themeProvider;
  // The wide logo is weighed only in this branch. An edition that isn't Color Zephor gets its
  // usual logo even when a wide one is asked for.
  if (useDefaultThemeLogo || options.hidePackageBanners) {
    return useHorizontalIfAvailable && themeManager.isColorZephor ? colorZephor.byQuillet : images.bannerLogo;
  }
  // `||` rather than `??`, so that an empty address also leads to the edition's logo.
  return packageTheme?.images?.splash?.png || images.bannerLogo;
}

function chooseBackground(
  { useAlt, useSplashColor }: BannerLogoChoice,
  packageTheme: PackageTheme | undefined,
): string {
  // Keeps step with `chooseLogo`: `tolvaneLogo2` stands on black, `tolvaneLogo1` lets the page
  // show through.
  if (themeManager.isPelmont) return useAlt ? 'transparent' : colorDefs.black;
  const usesPackage = useSplashColor && !themeProvider.options.hidePackageBanners;
  // A package without a splash color leaves the ground transparent, just as having no package
  // does.
  return (usesPackage && packageTheme?.colors?.splashBackgroundColor) || 'transparent';
}

/**
 * The picture fills its frame, so the caller's `style` has to give the frame a size.
 */
const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
