import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** The launch splash stays until the app has started. */
preventAutoHideAsync().catch(() => {});

export const splash = {
  hide(): void {
    setOptions({ fade: true, duration: 300 });
    hideAsync().catch(() => {});
  },
};
