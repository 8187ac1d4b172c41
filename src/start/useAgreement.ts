import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

/**
 * Whether the user has agreed to something; undefined until that is known. Nobody is taken to have agreed because a
 * record can't be read.
 */
export function useAgreement(
  hasAgreed: () => Promise<boolean>,
  agree: () => Promise<void>,
): [isAgreed: boolean | undefined, agree: () => void] {
  const [isAgreed, setIsAgreed] = useState<boolean>();
  useFocusEffect(
    useCallback(() => {
      void hasAgreed()
        .catch(() => false)
        .then((answer) => setIsAgreed((known) => known || answer));
    }, [hasAgreed]),
  );
  const agreeNow = () =>
    void agree().then(
      () => setIsAgreed(true),
      () => {},
    );
  return [isAgreed, agreeNow];
}
