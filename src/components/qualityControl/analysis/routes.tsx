import { plain } from '@/navigation/headers';
import { NavBarRightButtons } from '@/navigation/NavBarRightButtons';
import { paramsOf, type Routes } from '@/navigation/route';
import { ChartDataModal } from './chartData/ChartDataModal';
import { QCPerRunDetailScreen } from './runDetail/QCPerRunDetailScreen';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    PerRunDetail: { jobUUID: string; jobRunUUID: string };
    ChartData: { title?: string } | undefined;
  }
}

export const analysisRoutes: Routes = {
  PerRunDetail: {
    screen: QCPerRunDetailScreen,
    options: plain('Run Detail', { headerRight: () => <NavBarRightButtons menu hideBattery /> }),
  },
  ChartData: {
    screen: ChartDataModal,
    options: plain((props) => String(paramsOf(props).title ?? 'Chart Data')),
  },
};
