/*
 * Loads a job and its parts by UUID, shows a loader until both are there, and lists the parts
 * below the job's own fields. Changes go to the QC store and come back through reloadJob or
 * reloadParts, so the page ends up showing what is stored. The route's settingsOnly turns the same
 * page into a view of a published job, without swiping, adding or publishing, and with parts that
 * open read-only. Without it, the page gives way to PublishedJobDetail as soon as it has focus and
 * its job is published.
 */
import { StackActions, type StaticScreenProps, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { AlertManager } from '@/app/alerts/AlertManager';
import { Alerts } from '@/app/alerts/Alerts';
import { strings } from '@/i18n/strings';
import type { RouteParams } from '@/navigation/RouteParams';
import { partNames } from '@/qc/records/partNames';
import type { QCJobStep } from '@/qc/records/QCJobStep';
import { QCData } from '@/qc/store/QCData';
import { Icons } from '@/res/Images';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { groupedRowStyle } from '../../kit/groupedRowStyle';
import { Loader } from '../../kit/Loader';
import { OutlineButton } from '../../kit/OutlineButton';
import { QCSectionListPage } from '../../kit/QCSectionListPage';
import { SwipeToDeleteRow } from '../../kit/SwipeToDeleteRow';
import { WideIconButton } from '../../kit/WideIconButton';
import { JobMenu } from '../actions/JobMenu';
import { useCreatePart } from '../useCreatePart';
import { useJob } from '../useJob';
import { useSyncAtFocus } from '../useSyncAtFocus';
import { JobDetailHeader } from './JobDetailHeader';
import { PublishJobButton } from './PublishJobButton';
import { QCJobStepRow } from './QCJobStepRow';
import { standardHex } from './standardHex';
import { useJobParts } from './useJobParts';

/** Where a job is put together. With `settingsOnly` it shows what can still be changed of a published one. */
export function JobDetailScreen({ route }: StaticScreenProps<RouteParams['JobDetail']>) {
  const { jobUUID, settingsOnly = false } = route.params;
  const navigation = useNavigation();
  const { data: job, reload: reloadJob } = useJob(jobUUID);
  const { parts, setParts, reloadParts } = useJobParts(job, jobUUID, reloadJob);
  const createPart = useCreatePart(jobUUID);
  useSyncAtFocus();
  // On this phone or another one. Whatever covers the page stays.
  const wasPublished = useIsFocused() && !settingsOnly && job?.isPublished;
  // Losing focus makes wasPublished false, and regaining it runs this again, so a job published
  // behind another page is caught on the way back. It replaces the page instead of adding one, so
  // going back doesn't lead to the draft view.
  useEffect(() => {
    if (wasPublished) navigation.dispatch(StackActions.replace('PublishedJobDetail', { jobUUID }));
  }, [wasPublished, navigation, jobUUID]);

  // These returns must stay below the hooks, as React needs the same hooks in every render. An
  // empty array of parts passes, and leads to the large button in the footer.
  if (!job) return <Loader text="Loading Job" />;
  if (!parts) return <Loader text="Loading Jobs" />;
  const canPublish = !settingsOnly && parts.length > 0 && job.isOwnedByCurrentUser;

  async function publish() {
    // Nothing navigates here: the reloaded job carries isPublished, and the effect above reacts to
    // it. The reload also runs after a failure, so the page follows the stored state either way.
    if (!(await QCData.qcStore.publishJob({ uuid: jobUUID }))) Alerts.GeneralError.show();
    await reloadJob();
  }

  // Goes by position: names[index] belongs to parts[index]. The list below has a single section,
  // so the index of a row is also its index in parts.
  const names = partNames(parts);
  async function deletePart(part: QCJobStep) {
    // Another phone may have published the job while the question stood.
    if ((await QCData.qcStore.fetchJob(jobUUID))?.isPublished) return;
    // Takes the row away before the store has answered. If storing fails, reloadParts at the end
    // brings the part back from the store.
    setParts((shown) => shown?.filter(({ uuid }) => uuid !== part.uuid));
    // Deleting is an update: the record is written again with isDeleted set to 1.
    if (!(await QCData.qcStore.upsertJobStep(part.with({ isDeleted: 1 })))) Alerts.GeneralError.show();
    await reloadParts();
  }
  const askToDelete = (part: QCJobStep, name: string) => {
    const { delete_part_title, delete_part_confirm } = strings.quality_control;
    AlertManager.showAlert(delete_part_title, delete_part_confirm({ name }), [
      { text: strings.buttons.cancel, style: 'cancel' },
      { text: strings.buttons.delete, style: 'destructive', onPress: () => void deletePart(part) },
    ]);
  };
  // Needs the UUID alone, so rows and the mini map can both use it. The map reports an index,
  // which is looked up in the same parts array it was built from.
  const openPart = ({ uuid: jobStepUUID }: { uuid: string }) =>
    navigation.navigate('JobStepEditor', { jobUUID, jobStepUUID, readOnly: settingsOnly });

  return (
    <QCSectionListPage
      sections={[{ title: 'Job Parts', data: parts }]}
      keyExtractor={({ uuid }) => uuid}
      ListHeaderComponent={
        <JobDetailHeader
          job={job}
          parts={parts.map((part) => ({
            uuid: part.uuid,
            name: part.name,
            hasColorStandardDefinition: part.hasColorStandardDefinition,
            hex: standardHex(part, job),
          }))}
          settingsMode={settingsOnly}
          onIndexSelected={settingsOnly ? (index) => openPart(parts[index]) : undefined}
        />
      }
      renderItem={({ item: part, index }) => {
        const row = (
          <QCJobStepRow
            part={part}
            name={names[index]}
            job={job}
            onPress={() => openPart(part)}
            style={groupedRowStyle(index, parts.length)}
          />
        );
        // Only a draft's rows can be swiped away; those of a published job are drawn bare.
        return settingsOnly ? (
          row
        ) : (
          <SwipeToDeleteRow handleDelete={() => askToDelete(part, names[index])}>{row}</SwipeToDeleteRow>
        );
      }}
      renderSectionFooter={() => {
        // A draft without parts gets the wide button that explains what a part is; from the first
        // part on, a small one below the rows is enough.
        if (settingsOnly) return null;
        return parts.length === 0 ? (
          <WideIconButton
            iconSource={Icons.plus}
            iconTintColor={brantixColorDefs.blue}
            title="Add Job Part"
            subTitle="Select a color standard and define pass/fail tolerances."
            onPress={() => void createPart()}
          />
        ) : (
          <OutlineButton title="Add Job Part" onPress={() => void createPart()} style={addStyle} />
        );
      }}
    >
      {canPublish && <PublishJobButton jobUUID={jobUUID} publish={publish} />}
      <JobMenu job={job} isOnSettings={settingsOnly} />
    </QCSectionListPage>
  );
}

const addStyle = { alignSelf: 'flex-end', marginTop: 10, gap: 10 } as const;
