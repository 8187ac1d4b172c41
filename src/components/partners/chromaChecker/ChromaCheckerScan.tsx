/*
 * Joins the choice of a track, the scan and the upload on one page. usePrintTargets supplies the
 * products and the chosen track, useHeldScan holds the reading, and both feed PrintInspection. The
 * bar at the bottom follows the reading: without one it offers the scan button, with one it offers
 * upload or discard. While there is nothing to choose from, a notice takes the place of the page.
 */
import { StyleSheet } from 'react-native';
import { ScanButtonWithIcon } from '@/components/scanning/ScanButtonWithIcon';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { FloatingActionBar } from '@/ui/buttons/FloatingActionBar';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { chromaCheckerClient } from './chromaCheckerClient';
import type { ChromaCheckerCredentials } from './envelope';
import { PrintInspection } from './PrintInspection';
import { UploadButtons } from './UploadButtons';
import { useHeldScan } from './useHeldScan';
import { usePrintTargets } from './usePrintTargets';

/** Measures a print for one of the tracks that the service has for it. */
export function ChromaCheckerScan({ auth }: { auth: ChromaCheckerCredentials }) {
  // Passed on whole to PrintInspection, so the track that is marked and judged there is the same
  // one that the upload below names.
  const printTargets = usePrintTargets(auth);
  const { isLoading, hasFailed, product, target, reload } = printTargets;
  // The callback yields false without sending anything when no product or target is chosen;
  // otherwise its result is that of uploadScan, which may also reject.
  const { reading, isScanning, isUploading, discard, handleUpload, scanSteps } = useHeldScan(
    async (scanned) =>
      !!product &&
      !!target &&
      chromaCheckerClient.uploadScan(auth, product, target.object, target.track, scanned),
  );

  // Loading is tested first, so a fetch that still runs isn't reported as a server without
  // products.
  if (isLoading) return <LoadingNotice />;
  if (hasFailed) return <ReloadNotice text={strings.errors.server_connection_error} onReload={reload} />;
  if (!product) {
    return <ReloadNotice text="There were no (valid) products found on the server." onReload={reload} />;
  }
  return (
    <OuterWrapper>
      <PrintInspection printTargets={printTargets} reading={reading} />
      <FloatingActionBar noTabBar>
        {reading ? (
          <UploadButtons
            handleUpload={() => void handleUpload()}
            handleClear={discard}
            loading={isUploading}
          />
        ) : (
          <ScanButtonWithIcon {...scanSteps} mode="normal" loading={isScanning} height={verticalScale(50)} />
        )}
      </FloatingActionBar>
    </OuterWrapper>
  );
}

const LoadingNotice = () => (
  <OuterWrapper withHeaderInset style={styles.notice}>
    <Text primary large center>
      Just a moment. Fetching data.
    </Text>
    <ActivityIndicator size="large" color={themeProvider.colors.primary.content} />
  </OuterWrapper>
);

const ReloadNotice = ({ text, onReload }: { text: string; onReload: () => void }) => (
  <OuterWrapper withHeaderInset style={styles.notice}>
    <Text primary large center>
      {text}
    </Text>
    <SolidButton onPress={onReload}>Tap to reload</SolidButton>
  </OuterWrapper>
);

const styles = StyleSheet.create({
  notice: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: verticalScale(16),
    paddingHorizontal: scale(32),
  },
});
