import { CurrentUser } from './CurrentUser';
import { config } from './config';
import { loadUser } from './loadUser';
import { fetchProfile, saveUserExtras, updatePassword, updateProfile } from './profile';
import { deleteAccount, logout } from './sessionEnd';
import { requestLoginCode, supportsSessionAwareLogin } from './sessionLogin';
import {
  abandonSignIn,
  completeLoginCode,
  completeSessionReplacement,
  createAccount,
  createAnonymousAccount,
  login,
  loginWithSessionSupport,
} from './signIn';

export interface EmailMessage {
  from: string;
  /** Several addresses are joined by ",". */
  to: string;
  subject: string;
  /** HTML */
  body: string;
  bcc?: string;
}

const post = (url: string, body: object) => CurrentUser.fetchHelper.post(url, body);

/** The account service. What changes the account fills or clears `CurrentUser`. */
export const cas = {
  login,
  loginWithSessionSupport,
  supportsSessionAwareLogin,
  completeSessionReplacement,
  requestLoginCode,
  completeLoginCode,
  createAccount,
  createAnonymousAccount,
  abandonSignIn,

  loadUser,
  fetchProfile,
  updateProfile,
  saveUserExtras,
  updatePassword,

  requestPasswordReset: (email: string) => post(config.server.password_reset, { email }),
  triggerAccountVerification: () => post(config.server.account_verification, {}),
  sendEmail: (message: EmailMessage) => post(config.server.email, message),
  /** Asks for rights in the library manager. */
  requestAccess: (request: { company: string; name: string; comments: string }) =>
    post(config.server.access_request, request),

  logout,
  deleteAccount,
};
