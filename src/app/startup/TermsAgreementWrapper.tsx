import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import { useSelector } from 'react-redux';
import { CurrentUser } from '@/account/CurrentUser';
import { TermsAgreementManager } from '@/account/TermsAgreementManager';
import { appTracker } from '@/app/tracking/appTracker';
import { logoutUser } from '@/navigation/logoutUser';
import { TermsAgreementModal } from './TermsAgreementModal';

/** Nothing behind it starts until the signed-in user has agreed to the current terms. */
export function TermsAgreementWrapper({ children }: { children: ReactNode }) {
  const isAuthed = useSelector(() => CurrentUser.isAuthed);
  const [state, setState] = useState<'loading' | 'not_accepted' | 'accepted'>('loading');

  useFocusEffect(
    useCallback(() => {
      void TermsAgreementManager.hasAcceptedCurrentTerms()
        // Nobody is taken to have agreed because a record can't be read.
        .catch(() => false)
        .then((hasAccepted) => setState(hasAccepted ? 'accepted' : 'not_accepted'));
    }, []),
  );

  async function agree() {
    await TermsAgreementManager.acceptTerms();
    appTracker.termsAccepted(TermsAgreementManager.getCurrentTermsVersion());
    setState('accepted');
  }

  if (!isAuthed || state === 'accepted') return children;
  if (state === 'loading') return null;
  return (
    <TermsAgreementModal onAgree={() => void agree().catch(() => {})} onRefuse={() => void logoutUser()} />
  );
}
