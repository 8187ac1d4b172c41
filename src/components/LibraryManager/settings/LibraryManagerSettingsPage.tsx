/*
 * Shows the chosen library, three switches and two actions of the library manager. The settings
 * are read once by a hook; from then on a tap on a switch writes the new value to storage and
 * changes the page's copy in the same handler, without waiting for the write. The waiting counts,
 * the sync and the way to the instrument come from hooks of their own.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { Image, StyleSheet } from 'react-native';
import { appTracker } from '@/app/tracking/appTracker';
import { CheckboxSettingsItem } from '@/components/settings/rows/CheckboxSettingsItem';
import { Section } from '@/components/settings/rows/itemPrimitives';
import { SettingsItem } from '@/components/settings/rows/SettingsItem';
import { strings } from '@/i18n/strings';
import { useIgnoredDeviceButton } from '@/instrument/scanning/useIgnoredDeviceButton';
import { Features } from '@/res/Images';
import { verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { libraryManagerSettings } from '../libraryManagerSettings';
import { ProductGroupListItem } from '../productGroups/ProductGroupListItem';
import { useInstrumentPage } from '../useInstrumentPage';
import { useWaitingCounts } from '../useWaitingCounts';
import { useLibrarySync } from './useLibrarySync';
import { useManagerSettings } from './useManagerSettings';

/** The page goes on when the phone can't keep a setting. */
const store = (writing: Promise<void>) => void writing.catch(appTracker.captureException);

export function LibraryManagerSettingsPage() {
  const navigation = useNavigation();
  // `change` merges its argument into the copy in memory and stores nothing, so each handler below
  // has to write the setting as well.
  const [settings, change] = useManagerSettings();
  const { isSyncing, sync } = useLibrarySync();
  // Has no entry for a library with nothing waiting, nor for any library until the first count is
  // read, so the list item must cope with undefined.
  const waitingCounts = useWaitingCounts();
  // Opens calibration only when the instrument is ready; otherwise the same row leads to the page
  // for connecting.
  const instrumentPage = useInstrumentPage();
  // Else the product below is measured as soon as this page closes.
  useIgnoredDeviceButton();
  // The hooks all stand above this return, because React needs them in the same order on every
  // render and the first render has no settings yet.
  if (!settings) return <PageLoadingView />;
  // `group` can be null, for one when it could not be read; the library section is then left out.
  const { group, syncsOverWifiOnly, isAutoAdvancing, showsWarnings } = settings;
  return (
    <OuterWrapper>
      <AppScrollView>
        <Image source={Features.quilletCloud.onboarding[0]} resizeMode="contain" style={styles.picture} />
        {group && (
          <Section title="Product Library" style={styles.library}>
            <ProductGroupListItem
              group={group}
              waitingCount={waitingCounts.get(group.dbid)}
              onPress={() => navigation.dispatch(StackActions.popTo('ProductGroups'))}
            />
          </Section>
        )}
        <Section title="Settings">
          <CheckboxSettingsItem
            title={strings.settings.sync_wifi}
            desc={strings.settings.sync_wifi_desc}
            checked={syncsOverWifiOnly}
            onPress={() => {
              // Both lines take the value from this render: if the box is ticked, false is stored
              // and false is shown. When the write fails, the page keeps the new value until it is
              // mounted again and reads the storage.
              store(libraryManagerSettings.setIsWifiRequiredOnSync(!syncsOverWifiOnly));
              change({ syncsOverWifiOnly: !syncsOverWifiOnly });
            }}
          />
          <CheckboxSettingsItem
            title={strings.settings.auto_advance}
            desc={strings.settings.auto_advance_desc}
            checked={isAutoAdvancing}
            onPress={() => {
              // Stored under another name than the one shown: scanningMode is read back as
              // isAutoAdvancing with the same meaning, so the value isn't turned round on the way.
              store(libraryManagerSettings.setScanningMode(!isAutoAdvancing));
              change({ isAutoAdvancing: !isAutoAdvancing });
            }}
          />
          <CheckboxSettingsItem
            title="Display Warnings"
            desc="Controls dialogs while scanning. "
            checked={showsWarnings}
            onPress={() => {
              // Unlike the other two switches, this one counts as on when it can't be read, so the
              // first tap after a failed read stores false.
              store(libraryManagerSettings.setShowWarningDialogs(!showsWarnings));
              change({ showsWarnings: !showsWarnings });
            }}
          />
        </Section>
        <Section title="Actions">
          <SettingsItem
            title="Sync with Quillet Cloud"
            text={isSyncing ? strings.user_profile.syncing_title : undefined}
            desc="Force a refresh with the cloud"
            onPress={sync}
          />
          <SettingsItem
            title="Manage Device"
            desc="Manaully calibrate color sensor"
            onPress={instrumentPage.open}
          />
        </Section>
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 128, marginVertical: verticalScale(12) },
  library: { gap: verticalScale(12) },
});
