import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { CurrentUser } from '@/account/CurrentUser';
import { navigationService } from '@/navigation/navigationService';
import { themeManager } from '@/theme/themeManager';

/**
 * Leads on from a page that has signed the user in. Whoever closes the choice of a package there comes back to that
 * page, and goes on with the package that the account begins with.
 */
export function useProceedSignedIn() {
  const navigation = useNavigation();
  // iPhones build the page anew when those below it go. The choice stands above it by then.
  const hasSignedIn = useRef(CurrentUser.isAuthed && !navigation.isFocused());
  useFocusEffect(
    useCallback(() => {
      if (hasSignedIn.current) navigationService.resetToAuthCheckScreen();
    }, []),
  );

  return async (isNewAccount: boolean): Promise<void> => {
    hasSignedIn.current = true;
    navigationService.forgetPagesBelow();
    // New users of this edition answer two questions first.
    if (isNewAccount && themeManager.isColorZephor) {
      navigationService.navigate({ routeName: 'LoginStack', params: { screen: 'PersonalizationSurvey' } });
    } else {
      await navigationService.proceedAfterAuth(CurrentUser);
    }
  };
}
