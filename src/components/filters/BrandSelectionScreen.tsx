import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { setColorZephorSelectedBrands } from '@/app/settings/selectedBrands';
import { strings } from '@/i18n/strings';
import { ComingPage } from '@/navigation/ComingPage';
import { navigationService } from '@/navigation/navigationService';
import { useNavigationParam } from '@/navigation/useNavigationParam';

async function selectAllBrands() {
  await setColorZephorSelectedBrands([]);
  navigationService.resetToAuthCheckScreen();
}

/** Stands between signing in and the main tabs. */
export function BrandSelectionScreen() {
  const navigation = useNavigation();
  const hasHandler = useNavigationParam('handleDone') !== undefined;
  useEffect(() => {
    // The check mark in the header does the same as the button.
    if (!hasHandler) navigation.setParams({ handleDone: selectAllBrands } as never);
  }, [navigation, hasHandler]);
  return <ComingPage text={strings.onboarding.selecting_brands} onContinue={() => void selectAllBrands()} />;
}
