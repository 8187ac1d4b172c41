import { coming } from '@/navigation/comingPages';
import { withMenu } from '@/navigation/headers';
import type { Routes } from '@/navigation/route';
import { themeProvider } from '@/theme/themeManager';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    QualityControl: UnsettledParams;
  }
}

/** Beside the comparison, in the tab "Compare". */
export const qualityControlRoutes: Routes = {
  QualityControl: {
    screen: coming('QualityControl'),
    options: withMenu(themeProvider.views.ComparePageHeader),
  },
};
