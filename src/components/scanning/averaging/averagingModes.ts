import { strings } from '@/i18n/strings';

/** How many scans can make one reading, with the words for each. */
export function averagingModes() {
  const texts = strings.scan_averaging;
  return [
    { count: 1, title: texts.mode_single, subtitle: texts.popover_off_subtitle },
    { count: 3, title: texts.mode_label({ count: 3 }), subtitle: texts.popover_recommended_subtitle },
    { count: 5, title: texts.mode_label({ count: 5 }), subtitle: texts.popover_accurate_subtitle },
  ];
}
