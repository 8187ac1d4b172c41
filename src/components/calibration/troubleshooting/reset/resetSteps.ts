/*
 * Picks the reset instructions for a model, in the order in which they are carried out.
 */
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { strings } from '@/i18n/strings';

/** How to start an instrument anew. */
export function resetSteps(targetDevice?: DeviceTypeId): string[] {
  const { color_sensor: texts } = strings;
  if (targetDevice === 'color_zephor_3')
    return [texts.press_power_button, texts.press_power_button_again, texts.continue_to_connect];
  // An unknown device gets these steps too. 'brantix_3' has four of them, the others three.
  return [
    texts.press_hold_top_button,
    texts.hold_15s_release,
    ...(targetDevice === 'brantix_3' ? [texts.press_main_button_wake] : []),
    texts.continue_to_connect,
  ];
}
