/*
 * Lists the QC jobs, with search, a button for a new job and texts for the times when there is
 * nothing to list. The search text lives in JobsList and feeds useJobsList, whether it is typed in
 * the header's search bar or in the field above the list. Loading, a pending invitation and an
 * empty list are told apart in that order. The buttons that add a job share one createJob, so they
 * also share its guard against double presses.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useOneAtATime } from '@/app/waits/useOneAtATime';
import { Notice } from '@/components/productViews/Notice';
import { SavedDataBoundary } from '@/components/productViews/SavedDataBoundary';
import { ScanButtonWrapper } from '@/components/scanning/ScanButtonWrapper';
import { ScanbuttonSet } from '@/components/scanning/ScanbuttonSet';
import { useOfflineTexts } from '@/datastore/hooks/useOfflineTexts';
import { strings } from '@/i18n/strings';
import { hasHeaderSearchBar, useHeaderSearchBar } from '@/navigation/useHeaderSearchBar';
import { useRowPlaces } from '@/platform/browser/useRowPlaces';
import { QCData } from '@/qc/store/QCData';
import { Icons } from '@/res/Images';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { SmCircleButton } from '@/ui/buttons/SmCircleButton';
import { TextSearchInput } from '@/ui/inputs/TextSearchInput';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { Text } from '@/ui/text/Text';
import { Loader } from '../../kit/Loader';
import { QCSectionListPage } from '../../kit/QCSectionListPage';
import { WideIconButton } from '../../kit/WideIconButton';
import { setQCJob } from '../../recordHandoff';
import { QCJobRow } from './QCJobRow';
import { useAwaitsJobs } from './useAwaitsJobs';
import { useDefaultInstrument } from './useDefaultInstrument';
import { useInvitation } from './useInvitation';
import { useJobsList } from './useJobsList';

/** Makes a draft and opens it; a double press makes one. */
function useCreateJob() {
  // The hooks run at render, and the returned function does the work on a press with the
  // instrument known by then. That may be undefined, in which case the job is created without a
  // suggestion.
  const navigation = useNavigation();
  const instrument = useDefaultInstrument();
  const { oneAtATime } = useOneAtATime();
  return () =>
    oneAtATime(async () => {
      const job = await QCData.qcStore.createNewQCJob(instrument);
      if (!job) return;
      // Comes before navigating, so the job is already handed over when its page opens. It happens
      // even if the user has moved on and no page is opened.
      setQCJob(job);
      // Whoever has gone on meanwhile finds it in the list. iPhones would put it below a modal page.
      if (navigation.isFocused()) navigation.navigate('JobDetail', { jobUUID: job.uuid });
    });
}

/** The user's jobs and those that others share with them. */
export const QCJobsList = () => (
  <SavedDataBoundary>
    <JobsList />
  </SavedDataBoundary>
);

/**
 * Kept apart from QCJobsList so that these hooks run only once the boundary renders its children.
 */
function JobsList() {
  const [filter, setFilter] = useState('');
  const [isSearching, setSearching] = useState(false);
  const jobs = useJobsList(filter);
  const awaitsJobs = useAwaitsJobs();
  const offlineTexts = useOfflineTexts();
  const isWaitingForInvitation = useInvitation();
  const createJob = useCreateJob();
  const rowPlaces = useRowPlaces();
  // Drops the text together with the field, so the list shows all jobs again.
  const endSearch = () => {
    setFilter('');
    setSearching(false);
  };
  // Called in every render, open or not, as a hook must be; isOpen tells it whether a search is
  // going on.
  useHeaderSearchBar({
    isOpen: isSearching,
    bringsHeader: true,
    onChangeText: setFilter,
    onCancel: endSearch,
  });

  // Only a list that hasn't been read stops here. An empty array is truthy and goes on to the
  // footer, which explains why there are no rows.
  if (!jobs) return <Loader text="Loading Jobs" />;
  if (isWaitingForInvitation)
    return <PageLoadingView text="Please wait while we sync and load your QC Jobs" />;
  const { content } = themeProvider.colors.primaryButton;
  // The text field is drawn only where the header has no search bar of its own, so there is one
  // place to type. The list has the search text as its key: each new text builds it anew, and
  // state such as the scroll position doesn't carry over to other results.
  return (
    <>
      {isSearching && !hasHeaderSearchBar && (
        <TextSearchInput
          dark
          searchOnTextChange
          initialValue={filter}
          onSearch={setFilter}
          onClear={endSearch}
        />
      )}
      <QCSectionListPage
        key={filter}
        {...rowPlaces}
        sections={[{ title: 'Active Jobs', data: jobs }]}
        keyExtractor={({ job }) => job.uuid}
        renderItem={({ item }) => <QCJobRow {...item} />}
        renderSectionFooter={() => {
          // The order matters for an empty list. While the account's jobs are still unknown, the
          // user reads that the phone is offline or that jobs are coming. Only after that does the
          // page offer to add a job, so nobody is led to believe too early that there are none.
          if (jobs.length > 0) return null;
          if (awaitsJobs && offlineTexts) return <Notice {...offlineTexts} />;
          if (awaitsJobs) return <Loader text={strings.quality_control.jobs_on_their_way} />;
          return (
            <WideIconButton
              iconSource={Icons.plus}
              iconTintColor={brantixColorDefs.green}
              title="Add QC Job"
              subTitle="Define a sequence of measurement steps against your selected color standards."
              onPress={createJob}
            />
          );
        }}
      >
        <ScanbuttonSet>
          <ScanButtonWrapper onPress={createJob} style={styles.add}>
            <FontAwesome name="plus" size={18} color={content} />
            <Text bold color={content}>
              {strings.buttons.add_job}
            </Text>
          </ScanButtonWrapper>
          <SmCircleButton
            name="search"
            size={21}
            color={content}
            accessibilityLabel={strings.common.search_hint}
            onPress={() => setSearching(!isSearching)}
          />
        </ScanbuttonSet>
      </QCSectionListPage>
    </>
  );
}

const styles = StyleSheet.create({
  add: { flex: 1, height: '100%', flexDirection: 'row', gap: scale(10) },
});
