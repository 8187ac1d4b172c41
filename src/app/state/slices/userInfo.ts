import type { ProductSubscription } from '../ProductSubscription';

/** Tells views that the signed-in user changed; the user's data itself comes from `CurrentUser`. */
export interface UserSnapshot {
  user_features: { id: string; name?: string }[];
  session?: { token: string };
  active_subscription?: ProductSubscription;
  isAuthed: boolean;
}

export interface UserInfoState {
  user: UserSnapshot | null;
}

export type UserInfoAction = { type: 'UPDATE_USER'; userInfo: UserSnapshot | null };

const initialState: UserInfoState = { user: null };

export const userInfoReducer = (state = initialState, action: UserInfoAction): UserInfoState =>
  action.type === 'UPDATE_USER' ? { ...state, user: action.userInfo } : state;
