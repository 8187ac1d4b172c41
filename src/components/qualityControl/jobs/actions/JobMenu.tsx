/*
 * Builds the header menu of a job together with what it opens: a menu of exports, a menu for
 * choosing a part to compare, and a busy layer during removal. Whether the job is a draft,
 * published or owned by the user, and which page this is, decides the entries. Creating, copying
 * and removing are left to hooks. Both extra menus open through refs: the exports arrive as props,
 * while the parts are read and filled in at the press.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { loadIntoCompare } from '@/navigation/actions/loadIntoCompare';
import { jobShareActions } from '@/qc/exports/jobShareActions';
import { partNames } from '@/qc/records/partNames';
import type { QCJob } from '@/qc/records/QCJob';
import { QCData } from '@/qc/store/QCData';
import { ActionListWrapper } from '@/ui/actionMenu/ActionListWrapper';
import { ShareActions, type ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { BusyLayer } from '@/ui/BusyLayer';
import {
  CompareIcon,
  CopyIcon,
  DeleteIcon,
  ExportHeaderIcon,
  PlusIcon,
  SettingsIcon,
} from '@/ui/icons/IconSet';
import { iconSize } from '@/ui/icons/iconSize';
import { useRepeatedExports } from '../../useRepeatedExports';
import { useCreatePart } from '../useCreatePart';
import { useCopyJob } from './useCopyJob';
import { useRemoveJob } from './useRemoveJob';

/**
 * The glyph is drawn at 15 but centred in a box as wide as an icon of 18, so it takes the same
 * room in the row as icons of that size.
 */
const TeamIcon = () => (
  <View style={[styles.team, { width: iconSize(18) }]}>
    <FontAwesome name="users" size={iconSize(15)} color="#FFFFFF" />
  </View>
);

interface JobMenuProps {
  job: QCJob;
  /** On the page of the settings, which neither leads to itself nor shares the job. */
  isOnSettings?: boolean;
}

/** What can be done with a job, in the menu of the header. */
export function JobMenu({ job, isOnSettings = false }: JobMenuProps) {
  const { uuid: jobUUID, isPublished } = job;
  const navigation = useNavigation();
  const exportMenu = useRef<ShareActionsHandle>(null);
  const partMenu = useRef<ShareActionsHandle>(null);
  const createPart = useCreatePart(jobUUID);
  const copyJob = useCopyJob(jobUUID);
  // removeJob only asks at first. Once the user has confirmed, isRemoving holds while the request
  // runs, and the busy layer is shown.
  const { isRemoving, removeJob } = useRemoveJob(job);

  /** With several parts the user chooses one. */
  async function compare() {
    const parts = await QCData.qcStore.fetchJobSteps({ jobUUID });
    // Names are made from all parts before those without a standard drop out, so that the index
    // fits both lists. Of three parts whose second has no standard, the choices carry names[0] and
    // names[2].
    const names = partNames(parts);
    const choices = parts.flatMap(({ uuid, standardWrapper }, index) =>
      standardWrapper
        ? {
            key: uuid,
            title: `Load ${names[index]} into Compare`,
            icon: CompareIcon,
            onPress: () => loadIntoCompare(navigation, standardWrapper),
          }
        : [],
    );
    // The user may have left the page during the read, and then no menu should open over another
    // page. Without a part to load nothing opens either.
    if (choices.length === 0 || !navigation.isFocused()) return;
    // Must come before showing, since this menu gets no actions through its props.
    partMenu.current?.setActions(choices);
    partMenu.current?.showShareActions();
  }

  const exports = useRepeatedExports(jobShareActions(job), exportMenu);
  // A condition that fails leaves false in the list, and the filter below removes exactly that
  // value, so conditions have to be real booleans: undefined would stay in. For example, a member
  // who opens the settings page of a published job that is no draft gets three entries: load into
  // Compare, copy and 'Leave Job'.
  const actions = [
    job.isDraft && { key: 'create', title: 'Add Job Part', icon: PlusIcon, onPress: createPart },
    isPublished &&
      !isOnSettings && {
        key: 'job-settings',
        title: strings.quality_control.job_settings,
        icon: SettingsIcon,
        // The settings have no route of their own: they are the job's page with settingsOnly set.
        onPress: () => navigation.navigate('JobDetail', { jobUUID, settingsOnly: true }),
      },
    isPublished &&
      job.isOwnedByCurrentUser && {
        key: 'teams-access',
        title: 'Manage Team Access',
        icon: <TeamIcon />,
        onPress: () => navigation.navigate('JobTeamAccess', { jobUUID }),
      },
    isPublished &&
      !isOnSettings &&
      Object.values(exports).some(Boolean) && {
        key: 'share',
        title: strings.palettes.share_palette,
        icon: ExportHeaderIcon,
        // This entry exists only if at least one export is present, so the menu it opens isn't
        // empty.
        onPress: () => exportMenu.current?.showShareActions(),
      },
    isPublished && {
      key: 'load-into-compare',
      title: strings.products.load_inspect,
      icon: CompareIcon,
      onPress: compare,
    },
    { key: 'copy', title: 'Copy', icon: CopyIcon, onPress: copyJob },
    {
      key: 'delete',
      title: job.isOwnedByCurrentUser ? strings.buttons.delete : 'Leave Job',
      icon: <DeleteIcon />,
      onPress: removeJob,
    },
  ];
  return (
    <>
      <ActionListWrapper
        displayStyle="menu"
        analyticsID="QC-JobDetailActions"
        actions={actions.filter((action) => action !== false)}
      />
      <ShareActions ref={exportMenu} {...exports} />
      <ShareActions ref={partMenu} />
      {isRemoving && <BusyLayer />}
    </>
  );
}

const styles = StyleSheet.create({ team: { alignItems: 'center' } });
