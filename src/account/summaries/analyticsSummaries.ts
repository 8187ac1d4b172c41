/*
 * Gathers the summary functions of the neighbouring modules into one object, whose type makes the
 * compiler check that the set matches what tracking expects.
 */
import type { AnalyticsSummaries } from '@/app/tracking/AnalyticsSummaries';
import { subscriptionSummary, userSummary } from './accountSummaries';
import { colorReadingSummary } from './colorReadingSummary';
import { colorimeterSummary, deviceInfoSummary } from './deviceSummaries';
import { productSearchSummary } from './productSearchSummary';
import { productSummary } from './productSummary';

export const analyticsSummaries: AnalyticsSummaries = {
  userSummary,
  subscriptionSummary,
  deviceInfoSummary,
  colorimeterSummary,
  colorReadingSummary,
  productSummary,
  productSearchSummary,
};
