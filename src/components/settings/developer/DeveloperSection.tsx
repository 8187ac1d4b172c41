/*
 * Shows the switch for developer options and, while it is on, the settings behind it. Values come
 * from the store and the current user, and a press passes the opposite value to a function that
 * stores it. Since such presses aren't awaited, each path has to catch its own failures:
 * `changeSetting` does so itself, and the direct calls carry a catch.
 */
import { useNavigation } from '@react-navigation/native';
import { useDevFeatures, useScanAveragingDevForce } from '@/app/hooks/storeHooks';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { useRootState } from '@/app/hooks/useRootState';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { appTracker } from '@/app/tracking/appTracker';
import { SCAN_AVERAGING_ENABLED } from '@/instrument/averaging/scanAveragingEnabled';
import { themeManager } from '@/theme/themeManager';
import { changeSetting } from '../changeSetting';
import { CheckboxSettingsItem } from '../rows/CheckboxSettingsItem';
import { Section } from '../rows/itemPrimitives';
import { SettingsItem } from '../rows/SettingsItem';
import { selectEnvironment, toggleDeveloperOptions } from './developerOptions';
import { switchSQLiteSearch } from './switchSQLiteSearch';

/** What only developers may change. English in every language. */
export function DeveloperSection() {
  // The switch itself stays visible when the options are off; otherwise they couldn't be turned on
  // again here.
  const { developerOptionsEnabled } = useCurrentUser();
  return (
    <Section title="Developer Options">
      <CheckboxSettingsItem
        title="Enable Developer Options"
        desc="When disabled, the app will behave as if you were a regular user."
        checked={developerOptionsEnabled}
        onPress={() => void toggleDeveloperOptions().catch(appTracker.captureException)}
      />
      {developerOptionsEnabled && <DeveloperOptions />}
    </Section>
  );
}

/**
 * Mounted only while the options are on. The search switch has its own function because the other
 * library may have to be downloaded first, in which case the setting stays as it was.
 */
function DeveloperOptions() {
  // Being in the developer list isn't enough for the colour families: the edition must be Color
  // Zephor as well.
  const { isInDeveloperList } = useCurrentUser();
  const { useSQLiteSearch, showDevMatchInfo, colorFamilyBrowsing } = useDevFeatures();
  const forcesAveraging = useScanAveragingDevForce();
  return (
    <>
      <EnvironmentItem />
      <CheckboxSettingsItem
        title="Use SQLite Search"
        desc="When disabled, uses native Realm search instead of SQLite for offline color matching."
        checked={useSQLiteSearch}
        onPress={() => void switchSQLiteSearch(!useSQLiteSearch).catch(appTracker.captureException)}
      />
      <CheckboxSettingsItem
        title="Show Developer Match Info"
        desc="Shows detailed match validation info (LAB values, priority chain, delta E verification) in search results."
        checked={showDevMatchInfo}
        onPress={() =>
          void changeSetting('show_dev_match_info', !showDevMatchInfo, SettingsManager.setShowDevMatchInfo)
        }
      />
      {SCAN_AVERAGING_ENABLED && (
        <CheckboxSettingsItem
          title="Force Scan Averaging"
          desc="Offers to average several scans in every edition, with instruments that support it."
          checked={forcesAveraging}
          onPress={() =>
            void SettingsManager.setScanAveragingDevForce(!forcesAveraging).catch(appTracker.captureException)
          }
        />
      )}
      {isInDeveloperList && themeManager.isColorZephor && (
        <CheckboxSettingsItem
          title="Browse Colors by Color Family"
          desc="Show color families when browsing the Paint and Coatings library."
          checked={colorFamilyBrowsing}
          onPress={() =>
            void changeSetting(
              'color_family_browsing',
              !colorFamilyBrowsing,
              SettingsManager.setColorFamilyBrowsing,
            )
          }
        />
      )}
    </>
  );
}

/**
 * The ids are compared with the name of the service URLs in the store and passed to
 * `selectEnvironment`, so a change here has to be made there too.
 */
const environments = [
  { id: 'production', title: 'Production' },
  { id: 'staging', title: 'Staging' },
];

function EnvironmentItem() {
  const navigation = useNavigation();
  const current = useRootState(({ app }) => app.serviceURLs.name);
  // The selected mark is worked out from the current name: with "staging" in the store, only the
  // second entry is marked.
  const choose = () =>
    navigation.navigate('SingleSelectionSetting', {
      title: 'Environment',
      data: environments.map((environment) => ({ ...environment, selected: environment.id === current })),
      // Picking an entry doesn't switch at once; `selectEnvironment` first shows a dialog, and its
      // button starts the change.
      onPressItem: ({ id }) => selectEnvironment(String(id)),
    });
  return <SettingsItem title="Environment" desc={current} onPress={choose} />;
}
