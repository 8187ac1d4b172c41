import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { navigationService } from '@/navigation/navigationService';

/**
 * For the page behind the question that follows a sign-in. Whoever closes the choice of a package goes on with the one
 * that the account begins with.
 */
export function useGoOnBehindQuestion(): void {
  const navigation = useNavigation();
  // An account without a package may get one while the choice is open.
  const [isBehindQuestion] = useState(() => CurrentUser.hasSession() && !navigation.isFocused());
  useFocusEffect(
    useCallback(() => {
      if (isBehindQuestion) navigationService.resetToAuthCheckScreen();
    }, [isBehindQuestion]),
  );
}
