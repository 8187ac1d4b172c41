import { keyValue } from '@/platform/keyValue';

const key = 'mirvoDisclaimerHide';

/** Whether the user has asked not to see the disclaimers again. */
export const areDisclaimersHidden = async () => (await keyValue.get(key)) === 'true';

export const hideDisclaimers = () => keyValue.set(key, 'true');

/** Searches open the match page anew, and the disclaimers must not cover their results each time. */
export const runOfApp = { hasDecided: false };
