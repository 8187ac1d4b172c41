/*
 * Shows a part of a job and lets it be edited unless it is read-only. An empty page stands in
 * until the part is loaded; then every section is built from that part. Changes made here go to
 * the store first and come back through `reload`, while the setting and tolerance pages are
 * reached by navigation. Typed names and notes are held as drafts until they are stored by "Done"
 * or on leaving.
 */
import { useNavigation } from '@react-navigation/native';
import { LayoutAnimation } from 'react-native';
import { Alerts } from '@/app/alerts/Alerts';
import type { RouteParams } from '@/navigation/RouteParams';
import { limitsAsJudged } from '@/qc/judging/asJudged';
import type { QCJob } from '@/qc/records/QCJob';
import { QCJobRunStep } from '@/qc/records/QCJobRunStep';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import type { ToleranceEntry } from '@/qc/settings/QCJobStepSettings';
import { sortToleranceEntries } from '@/qc/settings/sortToleranceEntries';
import { AppScrollView } from '@/ui/AppScrollView';
import { doneButton } from '../../kit/headerButtons';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { PageContainer } from '../../kit/QCSectionListPage';
import { useDoneButton } from '../../kit/useDoneButton';
import { JobStepDetailHeader } from '../../readout/JobStepDetailHeader';
import { changeSettings } from '../changePart';
import { usePart } from '../usePart';
import { AddToleranceRow } from './AddToleranceRow';
import { ColorStandardSection } from './ColorStandardSection';
import { QCSettingRow } from './QCSettingRow';
import { ToleranceEntryRow } from './ToleranceEntryRow';
import { useLeavingNewPart } from './useLeavingNewPart';
import { usePartTexts } from './usePartTexts';

type Params = RouteParams['JobStepEditor'];

/** Everything about a part of a job. Those of a published job can only be looked at. */
export function QCJobStepEditor({ route: { params } }: { route: { params: Params } }) {
  const { data, reload } = usePart(params);
  // A flag that is not given counts as not new.
  const isNew = params.isNew === true;
  if (!data) return <PartToCome uuid={params.jobStepUUID} isNew={isNew} />;
  // Either reason is enough: a published job stays read-only even if the route does not ask for
  // it.
  const readOnly = params.readOnly || data.job.isPublished;
  return <PartEditor {...data} isNew={isNew} readOnly={readOnly} reload={reload} />;
}

/**
 * Covers leaving a new part before its data has arrived. The hook gets neither part nor
 * `endEditing` here, as nothing can have been typed yet.
 */
function PartToCome({ uuid, isNew }: { uuid: string; isNew: boolean }) {
  useLeavingNewPart(uuid, isNew);
  return <PageContainer />;
}

interface PartEditorProps {
  part: QCJobStep;
  partName: string;
  job: QCJob;
  isNew: boolean;
  readOnly: boolean;
  /**
   * Called after a change made on this page, so that it shows what is stored.
   */
  reload: () => Promise<void>;
}

/**
 * The tolerances come in two forms. A reader sees them as they are judged, worked out from a run
 * step that is created from the part only for this. An editor sees them as stored in the settings,
 * since those are what a change is applied to.
 */
function PartEditor({ part, partName, job, isNew, readOnly, reload }: PartEditorProps) {
  const navigation = useNavigation();
  const { settings, hasColorStandardDefinition: hasStandard } = part;
  // Names the part for the pages opened from here, and is spread into the setting rows for the
  // same reason.
  const params = { jobUUID: job.uuid, jobStepUUID: part.uuid };
  // Who can change them sees the conditions that were chosen.
  const limits = readOnly
    ? limitsAsJudged(QCJobRunStep.create(job.uuid, '', part), job)
    : settings.tolerances;

  // Made before the header button, which needs both drafts to store them.
  const texts = usePartTexts(part, reload);
  // Without a standard the header has no button except while something is typed. `doneButton` is
  // the same function at each render, as the hook asks.
  const { startEditing, endEditing } = useDoneButton(
    [texts.name, texts.notes],
    hasStandard ? doneButton : undefined,
  );
  // Has to follow `useDoneButton`, whose `endEditing` stores the drafts.
  useLeavingNewPart(part.uuid, isNew, part, endEditing);

  // Filters the tolerances as stored by then, not those on the screen, so that a limit added
  // meanwhile is kept. An entry that is already gone leaves the list as it was.
  async function deleteEntry({ id }: ToleranceEntry) {
    const isStored = await changeSettings(part.uuid, (stored) => ({
      ...stored,
      tolerances: stored.tolerances.filter((entry) => entry.id !== id),
    }));
    // False also when the part itself no longer exists.
    if (!isStored) Alerts.GeneralError.show();
    // Applies to the next change of layout, so it has to be set before the reload takes the row
    // away.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    await reload();
  }

  return (
    <PageContainer>
      <AppScrollView keyboardShouldPersistTaps="handled">
        <JobStepDetailHeader
          part={part}
          partName={partName}
          measurementMode={job.measurementMode}
          jobSettings={job.settings}
          texts={readOnly ? undefined : { ...texts, onTyping: startEditing }}
        />

        <QCSectionHeader title="Color Standard" />
        <ColorStandardSection part={part} job={job} readOnly={readOnly} reload={reload} />

        <QCSectionHeader title="Sample Size" />
        <QCSettingRow {...params} settings={settings} settingKey="numberOfSampleScans" readOnly={readOnly} />

        <QCSectionHeader title="Tolerances" />
        {sortToleranceEntries(limits).map((entry) => (
          <ToleranceEntryRow
            key={entry.id}
            entry={entry}
            readOnly={readOnly}
            onEdit={({ id }) => id && navigation.navigate('ToleranceEntryEditor', { ...params, entryId: id })}
            onDelete={(deleted) => void deleteEntry(deleted)}
          />
        ))}
        {!readOnly && <AddToleranceRow onPress={() => navigation.navigate('AddTolerance', params)} />}

        {!settings.perToleranceConditions && (
          <>
            <QCSectionHeader title="Measurement Conditions" />
            <QCSettingRow {...params} settings={settings} settingKey="illuminant" readOnly={readOnly} />
            <QCSettingRow {...params} settings={settings} settingKey="observer" readOnly={readOnly} />
          </>
        )}
      </AppScrollView>
    </PageContainer>
  );
}
