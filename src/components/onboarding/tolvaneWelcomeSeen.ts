import { keyValue } from '@/platform/keyValue';

const key = 'tolvane-welcome-screen-seen-v1';

/** A store that cannot be read or written only brings the welcome pages back. */
const ignoreFailure = () => undefined;

export const shouldShowTolvaneWelcome = async (): Promise<boolean> =>
  (await keyValue.get(key).catch(ignoreFailure)) !== 'true';

export const markTolvaneWelcomeAsSeen = (): Promise<void> => keyValue.set(key, 'true').catch(ignoreFailure);

export const resetTolvaneWelcomeSeen = (): Promise<void> => keyValue.remove(key).catch(ignoreFailure);
