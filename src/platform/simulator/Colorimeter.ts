import type { Colorimeter } from '../nativeModules/Colorimeter.types';
import { colorimeterCalls } from './colorimeterCalls';
import { simulator } from './simulator';

/** The instrument module where the host has none of its own. */
export function createColorimeter(): Colorimeter {
  const { radio, phone, clock } = simulator();
  return colorimeterCalls(radio, phone, clock);
}
