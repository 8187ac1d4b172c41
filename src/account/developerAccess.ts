import { settings } from '@/platform/settings';

export const isListedDeveloper = (email = ''): boolean => settings.developerEmails.includes(email);

export const computeHasDeveloperAccess = (email: string | undefined, isSystemAdmin: boolean): boolean =>
  isListedDeveloper(email) || isSystemAdmin;

/** Where the switch of the developer options stands until somebody moves it. */
export const computeDeveloperOptionsDefault = (email?: string): boolean => isListedDeveloper(email);
