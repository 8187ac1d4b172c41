import { navigationService } from '@/navigation/navigationService';
import type { ScreenProps } from '@/navigation/route';

/** Without the library of this package the user needs another one. */
export function leaveDownload(navigation: ScreenProps['navigation']) {
  if (navigation.canGoBack()) navigation.goBack();
  else navigationService.resetNavTo('SelectSubscription');
}
