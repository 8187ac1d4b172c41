/*
 * Offers the two standard observers on the shared `SingleSelectionSetting` page. The hook itself
 * opens nothing: its `navigate` builds the list and passes it on with a handler, through which the
 * choice comes back.
 */
import { useNavigation } from '@react-navigation/native';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { type Observer, observerName, parseObserver } from '@/color-science/conditions';
import { strings } from '@/i18n/strings';

export interface ObserverItem {
  id: Observer;
  title: string;
  selected: boolean;
}

/** Opens the choice of the standard observer. Without a handler the choice is stored as the user's own. */
export function useObserverSelectionScreen(current: Observer, onSelect?: (item: ObserverItem) => void) {
  const navigation = useNavigation<{ navigate(route: string, params: object): void }>();
  // With `current` at 'TWO_DEGREE', the ten-degree entry gets `selected: false` and the two-degree
  // entry `true`.
  const item = (id: Observer): ObserverItem => ({
    id,
    title: observerName(id),
    selected: id === current,
  });
  return {
    navigate: () =>
      navigation.navigate('SingleSelectionSetting', {
        title: strings.settings.std_observer,
        footer: strings.settings.std_observer_desc,
        data: [item('TEN_DEGREE'), item('TWO_DEGREE')],
        onPressItem: onSelect ?? storeObserver,
      }),
  };
}

function storeObserver({ id }: ObserverItem): void {
  const observer = parseObserver(id);
  // An id that can't be parsed is dropped before anything is tracked or stored.
  if (!observer) return;
  appTracker.onSettingChanged({ settingName: 'Observer', settingValue: observer });
  // Not awaited: the handler returns before the setting is stored.
  void SettingsManager.setObserver(observer);
}
