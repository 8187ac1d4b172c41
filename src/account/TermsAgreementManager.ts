import { lastingChoices } from '@/app/storage/lastingChoices';
import { CurrentUser } from './CurrentUser';

/** Versions are dates, year first: their texts are in the order of the dates. */
const currentTermsVersion = '2026-01-01';

const recordKey = () => `accepted_terms_version_${CurrentUser.user?.email || 'anonymous'}`;

/** Which version of the terms of use the signed-in user has agreed to, on this phone. */
export const TermsAgreementManager = {
  getCurrentTermsVersion: (): string => currentTermsVersion,
  async hasAcceptedCurrentTerms(): Promise<boolean> {
    const accepted = await lastingChoices.get(recordKey());
    return accepted !== null && accepted >= currentTermsVersion;
  },
  acceptTerms: (): Promise<void> => lastingChoices.set(recordKey(), currentTermsVersion),
  clearAcceptance: (): Promise<void> => lastingChoices.remove(recordKey()),
};
