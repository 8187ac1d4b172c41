import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import type { awaitedCodes } from '@/account/awaitedCodes';
import { cas } from '@/account/cas';

/** Ends with a sign-in page the answer and the code that it waits for. */
export function useSignInEnd(awaited: (typeof awaitedCodes)['login']): void {
  const navigation = useNavigation();
  useEffect(() => cas.abandonSignIn, []);
  // Not when the page goes for another reason: Android may take all pages away while another app is in front, and a
  // guest's session that ends replaces them.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        if (data.action.type !== 'RESET') void awaited.forget();
      }),
    [navigation, awaited],
  );
}
