import { useEffect, useState } from 'react';
import { cas } from '@/account/cas';
import { useRootState } from '@/app/hooks/useRootState';

/** Whether accounts can be entered with a mailed code; asked anew in each service environment. */
export function useSessionAwareLogin(): boolean {
  const environment = useRootState(({ app }) => app.serviceURLs.name);
  const [answer, setAnswer] = useState<{ environment: string; isSupported: boolean }>();
  useEffect(() => {
    let isCurrent = true;
    const answered = (isSupported: boolean) => {
      if (isCurrent) setAnswer({ environment, isSupported });
    };
    cas.supportsSessionAwareLogin().then(answered, () => answered(false));
    return () => {
      isCurrent = false;
    };
  }, [environment]);
  return answer?.environment === environment && answer.isSupported;
}
