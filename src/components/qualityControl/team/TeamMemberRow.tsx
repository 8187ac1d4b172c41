/*
 * Draws one person with access to a job, with address, role and status, on a row that can be
 * swiped to delete. The deletion first has revokeJobAccess end the access, and the entry stays in
 * the list until that promise resolves; then onDelete lets the list drop it. If the promise
 * rejects, an alert appears and the list is left alone. The row keeps no state, so what it shows
 * follows from its props.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import { AlertManager } from '@/app/alerts/AlertManager';
import type { DocumentShare } from '@/datastore/sync/appData/qcAnswers';
import { strings } from '@/i18n/strings';
import { revokeJobAccess } from '@/qc/sharing/revokeJobAccess';
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { groupedRowStyle } from '../kit/groupedRowStyle';
import { SwipeToDeleteRow } from '../kit/SwipeToDeleteRow';

interface TeamMemberRowProps {
  teamMember: DocumentShare;
  index: number;
  /**
   * Just the length of data is read: together with index it tells groupedRowStyle where in the
   * group the row lies.
   */
  section: { data: readonly DocumentShare[] };
  onDelete: (teamMember: DocumentShare) => void;
}

/**
 * 'accepted' becomes 'Accepted'. An empty text stays empty, since charAt(0) finds nothing there.
 */
const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Swiping the row and one press end the access. */
export function TeamMemberRow({ teamMember, index, section, onDelete }: TeamMemberRowProps) {
  // A missing or empty status reads 'Pending' below and gets the colour of everything that is not
  // 'accepted'.
  const { email, role, status } = teamMember.member;
  const { primary } = themeProvider.colors;

  // Success and failure are the two arguments of one then, so an error thrown by onDelete does not
  // raise the alert about a failed removal. The uuid of a share is that of its job.
  const revoke = () =>
    revokeJobAccess(teamMember.uuid, email).then(
      () => onDelete(teamMember),
      () => {
        const { remove_member_failed_title, remove_member_failed_body } = strings.quality_control;
        AlertManager.showAlert(remove_member_failed_title, remove_member_failed_body);
      },
    );
  return (
    <SwipeToDeleteRow handleDelete={() => void revoke()}>
      <View style={[styles.row, groupedRowStyle(index, section.data.length)]}>
        <FontAwesome name="user" size={scale(20)} color={primary.contentSubtle} style={styles.icon} />
        <View style={styles.texts}>
          <Text primary medium>
            {email}
          </Text>
          <Text textSize={themeProvider.textSizes.small} color={primary.contentSubtle}>
            {`${capitalized(role)} • `}
            <Text
              textSize={themeProvider.textSizes.small}
              color={status === 'accepted' ? brantixColorDefs.green : primary.contentImportant}
            >
              {capitalized(status || 'pending')}
            </Text>
          </Text>
        </View>
      </View>
    </SwipeToDeleteRow>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(10),
    minHeight: verticalScale(56),
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(8),
  },
  icon: { width: scale(24), textAlign: 'center' },
  texts: { flex: 1, gap: verticalScale(2) },
});
