import { useSelector } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';

/** The account is no part of the store, but the store hears of each of its changes. */
export const useIsAuthed = (): boolean => useSelector(() => CurrentUser.isAuthed);
