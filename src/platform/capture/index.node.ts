import type { Capture } from './types';

/** Tests without a screen show no view that could be drawn. */
export const capture: Capture = async () => undefined;
