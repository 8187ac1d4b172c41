import { coming } from '@/navigation/comingPages';
import { plain } from '@/navigation/headers';
import { paramsOf, type Routes } from '@/navigation/route';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    PerRunDetail: { jobUUID: string; jobRunUUID: string };
    ChartData: { title?: string } | undefined;
  }
}

export const analysisRoutes: Routes = {
  PerRunDetail: { screen: coming('QualityControl'), options: plain('Run Detail') },
  ChartData: {
    screen: coming('QualityControl'),
    options: plain((props) => String(paramsOf(props).title ?? 'Chart Data')),
  },
};
