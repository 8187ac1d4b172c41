/*
 * Draws one job of the list: name and date, a mini map of its parts, and a line with the sharer
 * and the tags or a loading text. The row is memoized, and isSameRow decides by timestamps whether
 * it is drawn again. A press opens the page that fits the job's state.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { PartOutline } from '@/qc/records/outlines';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { QCJobMiniMap } from '../../kit/QCJobMiniMap';
import { JobTags } from '../../kit/TagLabel';
import { setQCJob } from '../../recordHandoff';
import type { ListedJob } from './useJobsList';
import { useMiniMap } from './useMiniMap';

/**
 * The fields that stand for a whole record when rows are compared.
 */
type Version = Pick<PartOutline, 'uuid' | 'updatedAt' | 'locallyUpdatedAt'>;

/**
 * Contents aren't compared: a change that moves neither timestamp doesn't redraw the row.
 */
const isSameVersion = (before: Version, now: Version) =>
  before.uuid === now.uuid &&
  before.updatedAt === now.updatedAt &&
  before.locallyUpdatedAt === now.locallyUpdatedAt;

/** While jobs come down, the list is read anew every few seconds. */
const isSameRow = (before: ListedJob, now: ListedJob) =>
  before.isOnItsWay === now.isOnItsWay &&
  before.date === now.date &&
  isSameVersion(before.job, now.job) &&
  before.parts.length === now.parts.length &&
  before.parts.every((part, index) => isSameVersion(part, now.parts[index]));

/**
 * Whatever else the row comes to show from its props must be added to isSameRow, or it will go
 * stale. Parts are compared by position once their number matches, so [A, B] turning into [B, A]
 * does redraw.
 */
export const QCJobRow = memo(function QCJobRow({ job, date, parts, isOnItsWay }: ListedJob) {
  const navigation = useNavigation();
  const miniMap = useMiniMap(job, parts);
  const { textSizes, colors } = themeProvider;
  const open = () => {
    // A job still on its way isn't handed over, so the next page gets nothing but its UUID.
    if (!isOnItsWay) setQCJob(job);
    // Published jobs have a page of their own; drafts go to the one where they are put together.
    navigation.navigate(job.isPublished ? 'PublishedJobDetail' : 'JobDetail', { jobUUID: job.uuid });
  };
  return (
    <Pressable role="button" onPress={open} style={styles.row}>
      <View style={styles.line}>
        <Text primary huge bold numberOfLines={2} style={styles.name}>
          {job.name}
        </Text>
        <Text medium color={colors.primary.contentSubtle}>
          {date}
        </Text>
      </View>
      {parts.length > 0 && <QCJobMiniMap parts={miniMap} />}
      <View style={styles.line}>
        <Text
          color={colors.primary.contentSubtle}
          textSize={textSizes.small}
          numberOfLines={1}
          style={styles.name}
        >
          {job.isOwnedByCurrentUser ? '' : `shared by ${job.owner}`}
        </Text>
        {isOnItsWay ? (
          <Text color={colors.primary.contentSubtle} textSize={textSizes.small}>
            {strings.quality_control.still_loading}
          </Text>
        ) : (
          <JobTags job={job} />
        )}
      </View>
    </Pressable>
  );
}, isSameRow);

const styles = StyleSheet.create({
  row: { paddingVertical: verticalScale(12), gap: verticalScale(8) },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: scale(10) },
  name: { flex: 1 },
});
