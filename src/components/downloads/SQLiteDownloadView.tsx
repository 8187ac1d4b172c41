/*
 * Offers the SQLite database of a package for download, or the Realm search in its place. On
 * opening, useDatabaseDownload checks whether the database is needed at all, and goes straight on
 * if it is not. Otherwise the view shows the size and the choices, then the progress. Success and
 * the choice of Realm both save the search setting and end in complete; cancelling leaves the
 * setting alone.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { strings } from '@/i18n/strings';
import { goBackIfInFront } from '@/navigation/goBackIfInFront';
import { useNavigationParam } from '@/navigation/useNavigationParam';
import { dialogs } from '@/platform/dialogs';
import { ProductManager } from '@/search/packages/ProductManager';
import { getSQLiteDownloadSize } from '@/search/sqlite/sqliteMetadata';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { SecondarySolidButton } from '@/ui/buttons/SecondarySolidButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { Text } from '@/ui/text/Text';
import { DownloadFrame, DownloadProgress } from './DownloadFrame';
import { humanReadableSize } from './humanReadableSize';

// For developers, so its texts are English in every language.
const badge = 'Developer Feature';
/**
 * Shared by the page and the failure alert, so that the same choice has the same name in both.
 */
const otherSearch = 'Use Realm Instead';

/** The database of a package that the app searches itself comes down. */
export function SQLiteDownloadView() {
  const packageId = useNavigationParam<string>('packageId');
  const { size, progress, download, searchNatively, cancel } = useDatabaseDownload(packageId);
  // Tested before the size, so a running download hides the choices. Progress goes from 0 to 1
  // here, while DownloadProgress wants percent: 0.256 becomes 26.
  if (progress > 0) {
    return (
      <DownloadFrame>
        <Text primary medium bold center>
          {badge}
        </Text>
        <DownloadProgress
          text="Downloading SQLite Database..."
          progress={Math.round(progress * 100)}
          onCancel={cancel}
        />
      </DownloadFrame>
    );
  }
  // The size stays undefined until the check has ended, so the choices don't appear before their
  // text can be filled in.
  if (size === undefined) {
    return (
      <DownloadFrame>
        <Text primary large center>
          {strings.common.loading}
        </Text>
      </DownloadFrame>
    );
  }
  return (
    <DownloadFrame>
      <Text primary medium bold center>
        {badge}
      </Text>
      <Text primary huge bold center>
        SQLite Search Database Required
      </Text>
      <Text primary medium center>
        {`Package ${packageId} needs an SQLite database (${size}) for offline color search.\n\nYou can download it now or use Realm search instead.`}
      </Text>
      <SolidButton onPress={download}>{`Download SQLite (${size})`}</SolidButton>
      <SecondarySolidButton onPress={searchNatively}>{otherSearch}</SecondarySolidButton>
      <PlainButton onPress={cancel}>{strings.buttons.cancel}</PlainButton>
    </DownloadFrame>
  );
}

/**
 * Holds the size, the progress and every way out of the page. The inner functions call each other:
 * a failed download opens the alert, and its buttons lead back to download, searchNatively or
 * cancel.
 */
function useDatabaseDownload(packageId?: string) {
  const navigation = useNavigation();
  const onComplete = useNavigationParam<() => void>('onComplete');
  const onCancel = useNavigationParam<() => void>('onCancel');
  const [size, setSize] = useState<string>();
  /** From 0 to 1. */
  const [progress, setProgress] = useState(0);

  // Leaves the page before it tells the opener, so that whatever onComplete opens is not closed by
  // the step back. In cancel the order is the other way round.
  function complete() {
    goBackIfInFront(navigation);
    onComplete?.();
  }

  function cancel() {
    onCancel?.();
    goBackIfInFront(navigation);
  }

  // The setting is saved first, so the opener finds it changed when onComplete runs.
  async function searchNatively() {
    await SettingsManager.setUseSQLiteSearch(false);
    complete();
  }

  function showFailure() {
    // Takes away the progress view, so the choices are back behind the alert.
    setProgress(0);
    dialogs.alert(
      'SQLite Download Failed',
      'The SQLite database could not be downloaded. You can retry or switch to Realm search instead.',
      [
        { text: strings.buttons.retry, onPress: () => void download() },
        { text: otherSearch, onPress: () => void searchNatively() },
        { text: strings.buttons.cancel, style: 'cancel', onPress: cancel },
      ],
    );
  }

  async function download() {
    if (!packageId) return;
    // Any value above 0 switches to the progress view. This shows 1% at once, before the first
    // report arrives.
    setProgress(0.01);
    // A rejection becomes false, so an error and an unsuccessful result end in the same alert.
    const isDone = await ProductManager.downloadSQLite(packageId, { onProgress: setProgress }).catch(
      () => false,
    );
    if (!isDone) {
      showFailure();
      return;
    }
    // Whoever has left the page meanwhile keeps the search of before.
    if (!navigation.isFocused()) return;
    // Switched on only after the database has arrived, and before the opener hears of it.
    await SettingsManager.setUseSQLiteSearch(true);
    complete();
  }

  // Without a package the page closes again and neither callback is called.
  const check = useEffectEvent(async () => {
    if (!packageId) {
      goBackIfInFront(navigation);
      return;
    }
    try {
      // When nothing has to be downloaded, the opener is told of success and no choice is shown.
      // The search setting is left as it is.
      if (await ProductManager.isSQLiteDownloadRequired(packageId))
        setSize(humanReadableSize(await getSQLiteDownloadSize(packageId)));
      else complete();
    } catch {
      // A size must be set for the page to leave its loading text. This one reads "0KB" behind the
      // alert.
      setSize(humanReadableSize(0));
      showFailure();
    }
  });
  // Runs once after mounting. The void keeps the promise from being returned to React, which
  // expects a cleanup function or nothing.
  useEffect(() => void check(), []);

  return {
    size,
    progress,
    cancel,
    download: () => void download(),
    searchNatively: () => void searchNatively(),
  };
}
