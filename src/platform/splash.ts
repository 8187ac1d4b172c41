import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** The launch splash. */
export const splash = {
  /** Else it goes as soon as anything is drawn. */
  keep(): void {
    preventAutoHideAsync().catch(() => {});
  },
  hide(): void {
    setOptions({ fade: true, duration: 300 });
    hideAsync().catch(() => {});
  },
};
