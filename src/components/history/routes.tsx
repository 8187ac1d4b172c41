import { strings } from '@/i18n/strings';
import { coming } from '@/navigation/comingPages';
import { close } from '@/navigation/headers';
import { callParam, type HeaderOptions, paramsOf, type Routes, type ScreenProps } from '@/navigation/route';
import { themeManager } from '@/theme/themeManager';
import { NavTextButton } from '@/ui/header/NavTextButton';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ScanHistory: { historyScreenMode?: 'scanHistory' | 'inspectionHistory' } | undefined;
    InspectionHistory: UnsettledParams;
  }
}

function historyHeader(props: Required<ScreenProps>): HeaderOptions {
  const { handleToggleEditMode, isEditing } = paramsOf(props);
  if (themeManager.isDaxmoor || !handleToggleEditMode) return {};
  const title = isEditing === true ? strings.buttons.done : strings.buttons.edit;
  const toggle = () => callParam(props, 'handleToggleEditMode', isEditing);
  return { headerRight: () => <NavTextButton right title={title} onPress={toggle} /> };
}

export const historyRoutes: Routes = {
  ScanHistory: {
    screen: coming('ScanHistory'),
    options: close(
      (props) =>
        paramsOf(props).historyScreenMode === 'inspectionHistory'
          ? strings.inspection.inspect_history
          : strings.inspection.scan_history,
      historyHeader,
    ),
  },
  InspectionHistory: { screen: coming('ScanHistory'), options: close(() => strings.inspection.scan_history) },
};
