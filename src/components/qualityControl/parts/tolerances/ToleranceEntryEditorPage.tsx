/*
 * Edits the limits, conditions and print choice of one stored tolerance, or deletes it. The page
 * finds the entry by its id and gives it to the editor, which copies the editable values into its
 * own state. Each change updates that state first and is then written into the stored entry
 * through changeSettings. The OK button therefore stores nothing and just goes back, while
 * deleting asks first and leaves the page after the write.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import type { Conditions } from '@/color-science/conditions';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { entryUsesConditions, resolveEntryConditions } from '@/qc/settings/conditions';
import type { QCJobStepSettings, ToleranceEntry } from '@/qc/settings/QCJobStepSettings';
import { toleranceCardSubtitle, toleranceCardTitle } from '@/qc/settings/toleranceLabels';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { ActionListWrapper } from '@/ui/actionMenu/ActionListWrapper';
import { Text } from '@/ui/text/Text';
import { CmykProfileIntentChooser, type CmykSelection } from '../../cmyk/CmykProfileIntentChooser';
import { printingOf } from '../../cmyk/printingOf';
import { PageContainer } from '../../kit/QCSectionListPage';
import { QCSolidButton } from '../../kit/QCSolidButton';
import { ToleranceConditionsChooser } from '../../kit/ToleranceConditionsChooser';
import { changeSettings } from '../changePart';
import { usePart } from '../usePart';
import { LimitFields } from './LimitFields';
import { isInvalid, type LimitTexts, limitState, limitTexts, readLimits } from './limits';

type Params = RouteParams['ToleranceEntryEditor'];

/** Edits one limit of a part. Each change is stored at once. */
export function ToleranceEntryEditorPage({ route: { params } }: { route: { params: Params } }) {
  const settings = usePart(params).data?.part.settings;
  // Undefined while the part is loading, and also when it has no entry with this id; the page then
  // shows its bare container.
  const entry = settings?.tolerances.find(({ id }) => id === params.entryId);
  return (
    <PageContainer>
      {settings && entry && (
        <EntryEditor jobStepUUID={params.jobStepUUID} settings={settings} entry={entry} />
      )}
    </PageContainer>
  );
}

interface EntryEditorProps {
  jobStepUUID: string;
  settings: QCJobStepSettings;
  entry: ToleranceEntry;
}

function EntryEditor({ jobStepUUID, settings, entry }: EntryEditorProps) {
  const navigation = useNavigation();
  // This state and the two below are read from the entry when the editor mounts. Later renders
  // with a newer entry don't overwrite them, so text that is still being typed isn't replaced by
  // its stored form.
  const [texts, setTexts] = useState(() => limitTexts(entry));
  const [conditions, setConditions] = useState(() => resolveEntryConditions(entry, settings));
  const [printing, setPrinting] = useState(() => printingOf(entry));
  // Both must hold: the part has conditions per tolerance, and this kind of entry depends on them.
  const hasConditions = settings.perToleranceConditions === true && entryUsesConditions(entry);
  // Lays the chosen conditions over the entry, so title and subtitle follow a choice at once,
  // without waiting for the stored entry to be read again.
  const shown = hasConditions ? { ...entry, ...conditions } : entry;
  const subtitle = toleranceCardSubtitle(shown);

  // The edit gets the entry as stored, not the one on screen, so changing the conditions doesn't
  // undo limits written a moment before. Other entries pass through untouched, and if the id is no
  // longer in the list nothing is changed or added.
  const store = (edit: (stored: ToleranceEntry) => ToleranceEntry) =>
    void changeSettings(jobStepUUID, (stored) => ({
      ...stored,
      tolerances: stored.tolerances.map((other) => (other.id === entry.id ? edit(other) : other)),
    }));

  // The text is kept whatever it says, but limits are written only when readLimits can make
  // something of it. While it can't, the last readable limits stay stored, also when the user
  // leaves by another way than the OK button.
  function changeLimits(typed: LimitTexts) {
    setTexts(typed);
    const limits = readLimits(typed);
    if (limits) store((stored) => ({ ...stored, ...limits }));
  }
  function changeConditions(chosen: Conditions) {
    setConditions(chosen);
    store((stored) => ({ ...stored, ...chosen }));
  }
  function changePrinting(chosen: CmykSelection) {
    setPrinting(chosen);
    // The check is made on the stored entry and also narrows its type, so print fields can't end
    // up on an entry of another kind.
    store((stored) => (stored.kind === 'cmyk' ? { ...stored, ...chosen } : stored));
  }

  return (
    <>
      <AppScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View>
          <Text primary bold textSize={themeProvider.textSizes.massive}>
            {toleranceCardTitle(shown)}
          </Text>
          {subtitle !== '' && (
            <Text large color={themeProvider.colors.primary.contentSubtle}>
              {subtitle}
            </Text>
          )}
        </View>
        <LimitFields texts={texts} onChange={changeLimits} />
        {entry.kind === 'cmyk' && <CmykProfileIntentChooser value={printing} onChange={changePrinting} />}
        {hasConditions && <ToleranceConditionsChooser value={conditions} onChange={changeConditions} />}
        <QCSolidButton
          disabled={isInvalid(limitState(texts))}
          onPress={() => navigation.goBack()}
          style={styles.ok}
        >
          {strings.buttons.ok}
        </QCSolidButton>
      </AppScrollView>
      <DeleteMenu jobStepUUID={jobStepUUID} entryId={entry.id} />
    </>
  );
}

/**
 * Stands beside the scroll view, so it doesn't scroll away with the fields.
 */
function DeleteMenu({ jobStepUUID, entryId }: { jobStepUUID: string; entryId?: string }) {
  const navigation = useNavigation();
  const { tolerance_delete } = strings.quality_control;

  // Unlike the edits, this waits for the write, since the page may close only once the entry is
  // gone. After a failure it stays open with an alert.
  async function remove() {
    // Filters the list as stored at that time, so other tolerances keep whatever was written to
    // them since this page was drawn.
    const isStored = await changeSettings(jobStepUUID, (stored) => ({
      ...stored,
      tolerances: stored.tolerances.filter(({ id }) => id !== entryId),
    }));
    if (!isStored) Alerts.GeneralError.show();
    else if (navigation.isFocused()) navigation.goBack();
  }
  const ask = () =>
    Alerts.AlertManager.showAlert(tolerance_delete, strings.common.delete_single_item_confirm, [
      { text: strings.buttons.cancel, style: 'cancel' },
      { text: strings.buttons.delete, style: 'destructive', onPress: () => void remove() },
    ]);
  return (
    <ActionListWrapper
      displayStyle="menu"
      analyticsID="qc_tolerance"
      actions={[
        {
          key: 'delete',
          title: tolerance_delete,
          titleColor: brantixColorDefs.red,
          icon: <FontAwesome name="trash" size={scale(18)} color={brantixColorDefs.red} />,
          onPress: ask,
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: verticalScale(16), paddingTop: verticalScale(16) },
  ok: { marginTop: verticalScale(8) },
});
