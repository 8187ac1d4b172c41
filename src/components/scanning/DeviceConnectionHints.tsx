/*
 * Fills a page with the instrument's picture, a hint that follows the connection, a scan button
 * and a last button below, until hide is set and the children take their place. The scan callbacks
 * go straight to ScanButtonWithIcon, which starts the scan. Nothing here changes hide: the caller
 * has to set it, for instance once a scan has arrived or onDismiss was called.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScanningOptions } from '@/instrument/useScanning';
import { scale, verticalScale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { BrowseColorsButton } from './BrowseColorsButton';
import { DeviceGraphic } from './DeviceGraphic';
import { ScanButtonWithIcon } from './ScanButtonWithIcon';
import { useConnectionHint } from './useConnectionHint';

interface DeviceConnectionHintsProps
  extends Pick<ScanningOptions, 'onScanStarted' | 'onScan' | 'onScanError'> {
  /** What the page shows without hints. */
  children?: ReactNode;
  /**
   * The children are not mounted while this is false, so their state and effects begin when the
   * hints give way.
   */
  hide?: boolean;
  /** The user wants no hints. */
  onDismiss?: () => void;
  loading?: boolean;
  /**
   * Added to the page's own padding and not scaled here: 44 gives 44 + verticalScale(16).
   */
  topPadding?: number;
  /** In place of the button that dismisses the hints. */
  bottomAction?: ReactNode;
}

/** Leads a user who has not scanned yet to the first scan. */
export function DeviceConnectionHints({
  children,
  hide = false,
  onScanStarted,
  onScan,
  onScanError,
  onDismiss,
  loading,
  topPadding = 0,
  bottomAction,
}: DeviceConnectionHintsProps) {
  // Stands before the early return because hooks must run in the same order at each render, even
  // when the hint goes unused.
  const hint = useConnectionHint();
  if (hide) return children;
  return (
    <View
      style={[
        styles.page,
        {
          paddingTop: topPadding + verticalScale(16),
          backgroundColor: themeProvider.colors.primary.background,
        },
      ]}
    >
      <DeviceGraphic />
      <Text primary center large style={styles.hint}>
        {hint}
      </Text>
      <ScanButtonWithIcon
        onScanStarted={onScanStarted}
        onScan={onScan}
        onScanError={onScanError}
        loading={loading}
        hideIcon={themeManager.isPelmont}
        height={verticalScale(50)}
      />
      {bottomAction ?? <BrowseColorsButton onDismiss={onDismiss} />}
    </View>
  );
}

/**
 * DeviceGraphic has flex 1 and takes the height that the others leave, which moves the text and
 * the buttons towards the bottom in spite of the centring.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scale(24),
    paddingBottom: verticalScale(16),
    gap: verticalScale(16),
  },
  hint: { maxWidth: scale(280) },
});
