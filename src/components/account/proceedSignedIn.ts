import { CurrentUser } from '@/account/CurrentUser';
import { navigationService } from '@/navigation/navigationService';
import { themeManager } from '@/theme/themeManager';

/** New users of the Color Zephor edition answer two questions first. */
export async function proceedSignedIn(isNewAccount: boolean): Promise<void> {
  navigationService.forgetPagesBelow();
  if (isNewAccount && themeManager.isColorZephor) {
    navigationService.navigate({ routeName: 'LoginStack', params: { screen: 'PersonalizationSurvey' } });
  } else {
    await navigationService.proceedAfterAuth(CurrentUser);
  }
}
