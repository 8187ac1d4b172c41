/*
 * Registers one screen under two route names, with a header that follows the route parameters. The
 * shown page leaves its toggle handler there, and the header button calls it back, so the header
 * needs no state of its own.
 */
import { strings } from '@/i18n/strings';
import { close } from '@/navigation/headers';
import {
  callParam,
  type HeaderOptions,
  paramsOf,
  type RouteEntry,
  type Routes,
  type ScreenProps,
} from '@/navigation/route';
import { themeManager } from '@/theme/themeManager';
import { NavTextButton } from '@/ui/header/NavTextButton';
import { HistoryScreen } from './HistoryScreen';

interface HistoryParams {
  historyScreenMode?: 'scanHistory' | 'inspectionHistory';
  isEditing?: boolean;
  /** Left by the page that is shown; called with `isEditing`. */
  handleToggleEditMode?: (isEditing: unknown) => void;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ScanHistory: HistoryParams | undefined;
    InspectionHistory: HistoryParams | undefined;
  }
}

function historyHeader(props: Required<ScreenProps>): HeaderOptions {
  const { handleToggleEditMode, isEditing } = paramsOf(props);
  // Until a page has left its handler there is nothing to call, hence no button.
  if (themeManager.isDaxmoor || !handleToggleEditMode) return {};
  const title = isEditing === true ? strings.buttons.done : strings.buttons.edit;
  // The handler gets the value from before the press, not the wanted one.
  const toggle = () => callParam(props, 'handleToggleEditMode', isEditing);
  return { headerRight: () => <NavTextButton right title={title} onPress={toggle} /> };
}

/**
 * The title follows `historyScreenMode`, not the route's name: without that parameter both routes
 * are titled as scan history.
 */
const historyRoute: RouteEntry = {
  screen: HistoryScreen,
  options: close(
    (props) =>
      paramsOf(props).historyScreenMode === 'inspectionHistory'
        ? strings.inspection.inspect_history
        : strings.inspection.scan_history,
    historyHeader,
  ),
};

export const historyRoutes: Routes = { ScanHistory: historyRoute, InspectionHistory: historyRoute };
