import { keyValue } from '@/platform/keyValue';
import { CurrentUser } from './CurrentUser';

/** Versions are dates, year first: their texts are in the order of the dates. */
const currentTermsVersion = '2026-01-01';

const recordKey = () => `accepted_terms_version_${CurrentUser.user?.email || 'anonymous'}`;

/** Which version of the terms of use the signed-in user has agreed to, on this phone. */
export const TermsAgreementManager = {
  getCurrentTermsVersion: (): string => currentTermsVersion,
  async hasAcceptedCurrentTerms(): Promise<boolean> {
    const accepted = await keyValue.get(recordKey());
    return accepted !== null && accepted >= currentTermsVersion;
  },
  acceptTerms: (): Promise<void> => keyValue.set(recordKey(), currentTermsVersion),
  clearAcceptance: (): Promise<void> => keyValue.remove(recordKey()),
};
