import type { ChartDataPage } from '@/qc/analysis/ChartDataPage';
import { onSubscriptionChange } from '@/search/packages/subscriptionId';

/** The page that is opened next. It leads to records, which a route can't carry. */
let pending: ChartDataPage | undefined;

// Signing out ends the subscription, too.
onSubscriptionChange(() => {
  pending = undefined;
});

export function setPendingChartData(page: ChartDataPage): void {
  pending = page;
}

export const consumePendingChartData = (): ChartDataPage | undefined => pending;
