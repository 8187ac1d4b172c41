/*
 * Shows its children to a user who isn't signed in or has agreed, and the terms modal to one who
 * has yet to agree.
 */
import type { ReactNode } from 'react';
import { TermsAgreementManager } from '@/account/TermsAgreementManager';
import { appTracker } from '@/app/tracking/appTracker';
import { logoutUser } from '@/navigation/logoutUser';
import { TermsAgreementModal } from './TermsAgreementModal';
import { useAgreement } from './useAgreement';
import { useIsAuthed } from './useIsAuthed';

async function acceptTerms(): Promise<void> {
  // The event follows once the acceptance has resolved; a rejection ends the function before it is
  // sent.
  await TermsAgreementManager.acceptTerms();
  appTracker.termsAccepted(TermsAgreementManager.getCurrentTermsVersion());
}

/** Nothing behind it starts until the signed-in user has agreed to the current terms. */
export function TermsAgreementWrapper({ children }: { children: ReactNode }) {
  const isAuthed = useIsAuthed();
  const [isAgreed, agree] = useAgreement(TermsAgreementManager.hasAcceptedCurrentTerms, acceptTerms);
  if (!isAuthed || isAgreed) return children;
  // While the answer is still undefined this yields false, which React renders as nothing, so the
  // modal doesn't flash up.
  return isAgreed === false && <TermsAgreementModal onAgree={agree} onRefuse={() => void logoutUser()} />;
}
