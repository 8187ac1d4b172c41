/*
 * Supplies the values for the settings that are picked from a list, each with an id to store and a
 * title to show.
 */
import { observers, observerText } from '@/color-science/conditions';
import { MeasurementMode } from '@/color-science/MeasurementMode';
import type { RouteParams } from '@/navigation/RouteParams';

/**
 * Follows the route's parameters, so a setting added there doesn't compile until it has a list
 * here.
 */
type ListedKey = Exclude<RouteParams['SettingEditor']['settingKey'], 'numberOfSampleScans'>;

/**
 * For values that are their own label: 'D65' gives both the id 'D65' and the title 'D65'.
 */
const asTheyAre = (ids: readonly string[]) => ids.map((id) => ({ id, title: id }));

/** What the settings offer that are chosen from a list. */
export const settingChoices: Record<ListedKey, readonly { id: string; title: string }[]> = {
  illuminant: asTheyAre(['A', 'B', 'C', 'D50', 'D65', 'F11', 'F2', 'F7']),
  observer: observers.map((id) => ({ id, title: observerText(id) })),
  measurementMode: asTheyAre(Object.values(MeasurementMode).filter((mode) => mode !== MeasurementMode.KM_2)),
};
