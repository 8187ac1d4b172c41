/*
 * Shows a tile verification session: its figures, its tiles as cards and, once each tile has a
 * sample, a button to upload it. useTileSession is given the prepared session, takes the scans of
 * the cards through recordScan, and returns the session that is drawn here.
 */
import { StyleSheet } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { SessionFigures } from './SessionFigures';
import { TileCards } from './TileCards';
import type { TileVerificationSession } from './TileVerificationSession';
import { useTileSession } from './useTileSession';

interface CalibrationScanListProps {
  /** With its tiles, and no scan yet. */
  prepared: TileVerificationSession;
}

export function CalibrationScanList({ prepared }: CalibrationScanListProps) {
  const { session, isUploading, recordScan, finish } = useTileSession(prepared);
  // The length is checked because every is true for an empty list, which would offer the upload of
  // a session without tiles.
  const isComplete = session.data.length > 0 && session.data.every(({ sample }) => sample);
  return (
    <OuterWrapper>
      <AppScrollView contentContainerStyle={styles.page}>
        <SessionFigures session={session} />
        <TileCards checks={session.data} onScanComplete={recordScan} />
        {isComplete && (
          <SolidButton
            loading={isUploading}
            disabled={isUploading}
            onPress={() => void finish()}
            style={styles.button}
          >
            Upload and Finish Session
          </SolidButton>
        )}
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  page: { gap: verticalScale(16), paddingTop: verticalScale(12) },
  button: { marginHorizontal: scale(16) },
});
