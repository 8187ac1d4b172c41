/*
 * Renders `BannerLogo` once for each row of a table and compares the picture's source and the
 * ground behind it. A row sets the edition's flags on the shared manager and provider and the
 * package's theme on the shared user, before rendering, as the component reads them while it
 * renders.
 */
import { render, screen, waitFor } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { joinApp } from '@/app/testing/joinApp';
import { Brands } from '@/res/Images';
import { colorDefs } from '@/theme/colors/pelmontColors';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { BannerLogo, type BannerLogoChoice } from './BannerLogo';

const packageLogo = 'https://example.com/splash.png';
const packageTheme = {
  images: { splash: { png: packageLogo } },
  colors: { splashBackgroundColor: '#123456' },
};
/**
 * The app gets this one object, and each case changes it in place. The cast lets a user with a
 * single field pass the type check.
 */
const user: { active_subscription?: object } = {};
joinApp({ currentUser: user as never });

// Also puts back what `jest.replaceProperty` has changed on the shared objects.
afterEach(() => jest.restoreAllMocks());

const { bannerLogo } = themeProvider.images;
const { pelmont, colorZephor } = Brands;
const withSplash = { useSplashColor: true };
const horizontal = { useHorizontalIfAvailable: true };

interface Edition {
  isPelmont?: boolean;
  isColorZephor?: boolean;
  hidePackageBanners?: boolean;
}

// A row holds its name, the edition's flags, the props and the package's theme, then the expected
// source and ground. Where packages are hidden, the splash color is asked for and still gives way
// to 'transparent'; the wide logo stays out because the edition isn't Color Zephor.
it.each<[string, Edition, BannerLogoChoice, object | undefined, logo: unknown, backgroundColor: string]>([
  ['of the package', {}, withSplash, packageTheme, { uri: packageLogo }, '#123456'],
  ['of the edition without a package', {}, withSplash, undefined, bannerLogo, 'transparent'],
  [
    'of the edition when asked for',
    {},
    { useDefaultThemeLogo: true },
    packageTheme,
    bannerLogo,
    'transparent',
  ],
  [
    'of an edition that hides packages',
    { hidePackageBanners: true },
    { ...withSplash, ...horizontal },
    packageTheme,
    bannerLogo,
    'transparent',
  ],
  [
    'of Color Zephor, which has a wide one',
    { isColorZephor: true, hidePackageBanners: true },
    horizontal,
    packageTheme,
    colorZephor.byQuillet,
    'transparent',
  ],
  ['of Pelmont', { isPelmont: true }, withSplash, packageTheme, pelmont.tolvaneLogo2, colorDefs.black],
  [
    'of Pelmont on light pages',
    { isPelmont: true },
    { useAlt: true },
    undefined,
    pelmont.tolvaneLogo1,
    'transparent',
  ],
])('logo %s', async (_, edition, props, theme, logo, backgroundColor) => {
  const { isPelmont = false, isColorZephor = false, hidePackageBanners = false } = edition;
  jest.replaceProperty(themeManager, 'isPelmont', isPelmont);
  jest.replaceProperty(themeManager, 'isColorZephor', isColorZephor);
  // The options are copied with one key changed, so the edition's record itself stays as it is.
  jest.replaceProperty(themeProvider, 'options', { ...themeProvider.options, hidePackageBanners });
  // Without a theme the user has no active subscription at all.
  user.active_subscription = theme && { theme };
  await render(
    <Provider store={store}>
      <BannerLogo {...props} testID="banner" />
    </Provider>,
  );
  const images = () => screen.container.queryAll(({ type }) => type === 'Image');
  // Comparing the whole list also shows that exactly one image is drawn.
  await waitFor(() => expect(images().map(({ props }) => props.source)).toEqual([logo]));
  expect(StyleSheet.flatten(screen.getByTestId('banner').props.style)).toEqual({ backgroundColor });
});
