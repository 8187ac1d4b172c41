import { useEffect } from 'react';
import { navigationService } from './navigationService';

/** For screens that can be the first ones: follows the link that opened the app. */
export const useInitialAppLinkURL = (): void => {
  useEffect(() => void navigationService.handleInitialAppLinkURL(), []);
};
