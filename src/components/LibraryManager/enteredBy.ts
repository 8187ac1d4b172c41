import { CurrentUser } from '@/account/CurrentUser';

/** Who measured a colour, as its records say it. */
export const enteredBy = (): string => CurrentUser.email || 'Library Manager';
