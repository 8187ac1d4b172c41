/*
 * Puts the current pair from useCompare on a page and offers what can be done with it in one of
 * two ways. Themes with the "menu" style get a row of actions below the comparison, the others a
 * details button in the header.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { SessionNavTracker } from '@/app/tracking/SessionNavTracker';
import { strings } from '@/i18n/strings';
import { navigationService } from '@/navigation/navigationService';
import { themeProvider } from '@/theme/themeManager';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { useCompare } from '../current/useCompare';
import { InspectionActions } from '../InspectionActions';
import { CompareModeView } from './CompareModeView';

const openDetails = () => {
  SessionNavTracker.trackInteraction('CompareScreen-Details');
  navigationService.navigate({ routeName: 'CompareDetails' });
};

/**
 * Lives outside the page, so that setOptions gets the same function each time and not a new one
 * with each render.
 */
const DetailsButton = () => (
  <NavTextButton right title={strings.pelmont.details_button_text} onPress={openDetails} />
);

/** The compare tab of the editions that show two large swatches. */
export function InspectComparePage() {
  const navigation = useNavigation();
  const { standard, sample, inspection } = useCompare();
  const hasMenu = themeProvider.options.comparePage?.detail_style === 'menu';
  const showsDetailsButton = !hasMenu && standard !== undefined && sample !== undefined;
  // A layout effect, so that the header changes together with the page. Setting undefined takes
  // the button away again once a color is cleared; with a menu the header is left as it is.
  useLayoutEffect(() => {
    if (!hasMenu) navigation.setOptions({ headerRight: showsDetailsButton ? DetailsButton : undefined });
  }, [hasMenu, showsDetailsButton, navigation]);
  return (
    <OuterWrapper withHeaderInset>
      <CompareModeView standard={standard} sample={sample} />
      {hasMenu && <InspectionActions inspection={inspection} />}
    </OuterWrapper>
  );
}
