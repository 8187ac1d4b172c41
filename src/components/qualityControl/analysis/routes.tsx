/*
 * Adds the run detail and the chart data to the app's routes, and merges their parameters into the
 * shared RouteParams type so that navigating to them is type-checked.
 */
import { plain } from '@/navigation/headers';
import { paramsOf, type Routes } from '@/navigation/route';
import { menuButton } from '../kit/headerButtons';
import { ChartDataModal } from './chartData/ChartDataModal';
import { QCPerRunDetailScreen } from './runDetail/QCPerRunDetailScreen';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    PerRunDetail: { jobUUID: string; jobRunUUID: string };
    /**
     * May be opened without parameters. Its header then reads 'Chart Data'.
     */
    ChartData: { title?: string } | undefined;
  }
}

export const analysisRoutes: Routes = {
  PerRunDetail: {
    screen: QCPerRunDetailScreen,
    options: plain('Run Detail', { headerRight: menuButton }),
  },
  ChartData: {
    screen: ChartDataModal,
    options: plain((props) => String(paramsOf(props).title ?? 'Chart Data')),
  },
};
