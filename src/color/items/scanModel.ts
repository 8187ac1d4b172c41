/*
 * Tests the instrument model of whatever reading getScan finds; without a reading, the detector is
 * given undefined.
 */
import { ModelDetector } from '@/color-science/ModelDetector';
import { getScan } from './getScan';

export const isColorZephor1Scan = (item: unknown): boolean =>
  ModelDetector.isColorZephor1(getScan(item)?.model);
export const isColorZephor3Scan = (item: unknown): boolean =>
  ModelDetector.isColorZephor3(getScan(item)?.model);
export const isBrantix3Scan = (item: unknown): boolean => ModelDetector.isBrantix3(getScan(item)?.model);
