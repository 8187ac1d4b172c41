import { fetchHelper } from './httpClient/fetchHelper';

const nobody = { clearAuth: async () => {} };

/** For requests that lead into an account. They say nothing of a guest who is still signed in. */
export const signInClient = () => fetchHelper(nobody);
