import type { AppReviewState } from '@/app/review/appReviewState';

/** Only who has used the app for a while can say whether to recommend it. */
export const isSurveyDue = ({ has_reviewed, total_product_views = 0, total_scans = 0 }: AppReviewState) =>
  !has_reviewed && (total_product_views > 10 || total_scans > 10);
