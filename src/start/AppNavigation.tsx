/*
 * Sets up the app's navigation once, when the module loads, in the colours of the edition's theme.
 * The shared `navigationContainer` is its ref, through which the tracker reads the current route.
 */
import { createStaticNavigation, DarkTheme, DefaultTheme } from '@react-navigation/native';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { statusBarStyle } from '@/navigation/headerOptions';
import { themeProvider } from '@/theme/themeManager';
import { navigationContainer } from './navigationContainer';
import { PageShield } from './PageShield';
import { RootNavigator } from './RootNavigator';

const Navigation = createStaticNavigation(RootNavigator);

const { primary, card } = themeProvider.colors;
const toolkitTheme = statusBarStyle === 'light' ? DarkTheme : DefaultTheme;
/**
 * The toolkit's theme fills in whatever isn't overridden here.
 */
const theme = {
  ...toolkitTheme,
  colors: {
    ...toolkitTheme.colors,
    background: primary.background,
    card: card.background,
    text: primary.content,
    border: primary.border,
  },
};

/**
 * `onReady` reports the first screen, for which there is no state change.
 */
const trackScreen = () => SessionNavTracker.trackScreen(navigationContainer.getCurrentRoute()?.name);

export const AppNavigation = () => (
  <>
    <Navigation
      ref={navigationContainer}
      theme={theme}
      // A browser would show the names of routes.
      documentTitle={{ enabled: false }}
      onReady={trackScreen}
      onStateChange={trackScreen}
    />
    <PageShield container={navigationContainer} />
  </>
);
