import { AuthCheck } from './AuthCheck';
import { ChinaPolicyWrapper } from './ChinaPolicyWrapper';
import { TermsAgreementWrapper } from './TermsAgreementWrapper';

/** The first route: behind the agreements it prepares the app and leads to where the user goes on. */
export const AuthCheckScreen = () => (
  <ChinaPolicyWrapper>
    <TermsAgreementWrapper>
      <AuthCheck />
    </TermsAgreementWrapper>
  </ChinaPolicyWrapper>
);
