/*
 * Shows the settings for syncing, for keeping the instrument awake and for warnings during scans.
 * The values come from the parent in `stored`, and the section keeps none itself. A change
 * therefore goes two ways: `onChange` tells the parent what to show, and a separate call saves it.
 * Without the first the row would keep its old mark, and without the second the choice would not
 * be stored.
 */
import { useNavigation } from '@react-navigation/native';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { strings } from '@/i18n/strings';
import { SCAN_AVERAGING_ENABLED } from '@/instrument/averaging/scanAveragingEnabled';
import { ConnectionManager } from '@/instrument/ConnectionManager';
import { ignoreCapWarnings } from '@/instrument/scanning/ignoreCapWarnings';
import { keyValue } from '@/platform/keyValue';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { changeSetting } from '../changeSetting';
import { CheckboxSettingsItem } from '../rows/CheckboxSettingsItem';
import { Section } from '../rows/itemPrimitives';
import { SettingsItem } from '../rows/SettingsItem';
import type { StoredSettings } from '../useStoredSettings';
import { ScanAveragingItem } from './ScanAveragingItem';

/**
 * Offered in this order. A stored value that isn't among them still shows in the row, but no
 * option on the page is marked.
 */
const keepAliveMinutes = [5, 30, 60, 120, 240, 999];

interface InstrumentSectionProps {
  stored: StoredSettings;
  /**
   * Gets only the fields that changed, so the parent has to merge them into the rest.
   */
  onChange: (changes: Partial<StoredSettings>) => void;
}

/** How the app deals with the instrument and with the network. */
export function InstrumentSection({ stored, onChange }: InstrumentSectionProps) {
  const navigation = useNavigation();
  // Anonymous users don't see the choice about syncing over Wi-Fi.
  const { isAnonymous } = useCurrentUser();
  const { syncOverWifiOnly, ignoreShutterWarnings, keepAliveMins } = stored;
  const { helpers, settings } = strings;

  function toggleWifiOnly() {
    // Comes first so that the tick moves at once, without waiting for the save. Both calls negate
    // the value of this rendering: from false, both get true.
    onChange({ syncOverWifiOnly: !syncOverWifiOnly });
    void changeSetting('sync_over_wifi', !syncOverWifiOnly, SettingsManager.setIsWifiRequiredOnSync);
  }

  function toggleShutterWarnings() {
    onChange({ ignoreShutterWarnings: !ignoreShutterWarnings });
    // Saved through its own function and not through `changeSetting`, so errors are caught and
    // reported here.
    void ignoreCapWarnings(!ignoreShutterWarnings).catch(appTracker.captureException);
  }

  // Does three things with one number: saves it, gives it to the connection manager for immediate
  // use, and updates the row. The save isn't awaited, so the new time applies even while it is
  // still being written.
  function keepAwake(minutes: number) {
    // The key-value store gets text, so 30 is written as "30", which `JSON.parse` turns back into
    // a number.
    void changeSetting('keep_alive', minutes, () => keyValue.set('keep_alive_time', JSON.stringify(minutes)));
    ConnectionManager.setKeepAliveTime(minutes);
    onChange({ keepAliveMins: minutes });
  }

  // The marks are set when the page opens, from the value shown at that moment.
  const chooseKeepAlive = () =>
    navigation.navigate('SingleSelectionSetting', {
      title: settings.keep_awake,
      footer: settings.keep_awake_desc,
      data: keepAliveMinutes.map((minutes) => ({
        id: minutes,
        title: helpers.timeInMinutes(minutes),
        selected: minutes === keepAliveMins,
      })),
      // The ids are the minutes themselves; `Number` also accepts them as text.
      onPressItem: ({ id }) => keepAwake(Number(id)),
    });

  return (
    <Section title={settings.settings}>
      {!isAnonymous && (
        <CheckboxSettingsItem
          title={settings.sync_wifi}
          desc={settings.sync_wifi_desc}
          checked={syncOverWifiOnly}
          onPress={toggleWifiOnly}
        />
      )}
      <SettingsItem
        title={settings.keep_awake}
        desc={settings.keep_awake_desc}
        text={helpers.timeInMinutes(keepAliveMins)}
        onPress={chooseKeepAlive}
      />
      {SCAN_AVERAGING_ENABLED && themeProvider.options.enableScanAveraging && <ScanAveragingItem />}
      {!themeManager.isPelmont && !themeManager.isDaxmoor && (
        <CheckboxSettingsItem
          title={settings.ignore_shutter_closed_warnings}
          desc={settings.ignore_shutter_closed_warnings_desc}
          checked={ignoreShutterWarnings}
          onPress={toggleShutterWarnings}
        />
      )}
    </Section>
  );
}
