import { useEffect, useState } from 'react';
import { navigationService } from '@/navigation/navigationService';
import { links } from '@/platform/links';
import { appStartup } from './appStartup';

/** Runs the start-up sequence once; answers whether it has ended, well or not. */
export const useAppStartup = (): boolean => {
  const [isDone, setIsDone] = useState(false);
  useEffect(() => links.onUrl((url) => void navigationService.handleAppLinkURL(url)), []);
  useEffect(() => {
    // The app starts with what has been loaded until then.
    appStartup()
      .catch(() => {})
      .finally(() => setIsDone(true));
  }, []);
  return isDone;
};
