/*
 * Builds the root of the app: it runs the startup work and mounts the given navigation once that
 * is reported as done. Until then a loading view stands in its place, so no page can ask for
 * settings or a user that are not prepared yet. The store provider and the dialog host lie outside
 * this switch and stay mounted through it. Inside, the pages share the providers for target batch,
 * comparison, color search and palette data.
 */
import { type ComponentType, useEffect } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { ColorSearchProvider } from '@/app/hooks/ColorSearchProvider';
import { TargetBatchProvider } from '@/app/hooks/TargetBatchProvider';
import { store } from '@/app/state/store';
import { storeActions } from '@/app/state/storeActions';
import { ToastHost } from '@/app/toast/ToastHost';
import { CompareProvider } from '@/components/compare/current/CompareProvider';
import { PaletteDataProvider } from '@/datastore/hooks/PaletteDataProvider';
import { PageBoundary } from '@/navigation/PageBoundary';
import { paintGround } from '@/platform/browser/appFrame';
import { GestureRoot } from '@/platform/browser/GestureRoot';
import { DialogHost } from '@/platform/dialogs/DialogHost';
import { host } from '@/platform/host';
import { splash } from '@/platform/splash';
import { themeProvider } from '@/theme/themeManager';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { cleanupLegacyDiagnostics } from './cleanupLegacyDiagnostics';
import { StagingBanner } from './StagingBanner';
import { useAppStartup } from './useAppStartup';
import { useAppStateEffects } from './useAppStateEffects';
import { useOnboardingSurveyRetry } from './useOnboardingSurveyRetry';

// Runs on import, before the first render, with the same color as the root style below.
paintGround(themeProvider.colors.primary.background);

export function BaseApp({ Navigation }: { Navigation: ComponentType }) {
  useAppStateEffects();
  const isStarted = useAppStartup();
  useOnboardingSurveyRetry(isStarted);
  // The empty list runs this once per mount, and startup doesn't wait for it. `void` makes the
  // effect return undefined, since React expects a cleanup function or nothing, not a promise.
  useEffect(() => void cleanupLegacyDiagnostics(), []);
  // Hidden after the render with the pages has been committed, so that the splash doesn't give way
  // to the loading view first.
  useEffect(() => {
    if (isStarted) splash.hide();
  }, [isStarted]);

  return (
    <Provider store={store}>
      {isStarted ? (
        <GestureRoot
          style={styles.root}
          onLayout={({ nativeEvent }) => storeActions.setAppDimensions(nativeEvent.layout)}
        >
          {/* Android lays the app under its keyboard; on iPhones scroll views make room themselves. */}
          <KeyboardAvoidingView behavior="padding" enabled={host.os === 'android'} style={styles.pages}>
            <SafeAreaProvider initialMetrics={initialWindowMetrics}>
              <TargetBatchProvider>
                <CompareProvider>
                  <ColorSearchProvider>
                    <PaletteDataProvider>
                      <StagingBanner />
                      <PageBoundary page="app">
                        <Navigation />
                      </PageBoundary>
                      <ToastHost />
                    </PaletteDataProvider>
                  </ColorSearchProvider>
                </CompareProvider>
              </TargetBatchProvider>
            </SafeAreaProvider>
          </KeyboardAvoidingView>
        </GestureRoot>
      ) : (
        <PageLoadingView />
      )}
      <DialogHost />
    </Provider>
  );
}

/**
 * Read on import, so the theme must be settled before this module loads.
 */
const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: themeProvider.colors.primary.background },
  pages: { flex: 1 },
});
