/*
 * Lays out a scan as a LegacyCard: a disc of its color as the preview, and below the notes the top
 * match, if any, and the device icon. The notes come from the color reading's extra data and go
 * back through saveScanNotes.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { Scan } from '@/color/Scan';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { getShadowStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import { HistoryDeviceIcon } from '../HistoryDeviceIcon';
import type { HistoryCardProps } from '../HistoryPage';
import { saveScanNotes } from '../records';
import { topMatchOf } from '../topMatchOf';
import { LegacyCard } from './LegacyCard';

/**
 * Renders again only when a prop or something its hooks read changes, which spares the other rows
 * of a list.
 */
export const ScanHistoryItem = memo(function ScanHistoryItem(props: HistoryCardProps<Scan>) {
  const scan = props.item;
  const { hex } = useProductColor(scan.standardWrapper);
  const { content } = themeProvider.colors.card;
  const match = topMatchOf(scan);
  // Vendor and title are joined without an empty one, so a match without a vendor reads "Red" with
  // no space before it.
  return (
    <LegacyCard
      {...props}
      preview={<View style={[getShadowStyle(), styles.color, { backgroundColor: hex }]} />}
      notes={scan.colorReading.extra_data.notes ?? ''}
      saveNotes={saveScanNotes}
      belowNotes={
        <>
          {match && (
            <View>
              <Text fontWeight="300" textSize={themeProvider.textSizes.small} color={content}>
                {strings.scan_history.matched_to_header}
              </Text>
              <Text bold huge color={content}>
                {[match.vendor(), match.title()].filter(Boolean).join(' ')}
              </Text>
            </View>
          )}
          <HistoryDeviceIcon model={scan.model} size={24} color={content} />
        </>
      }
    />
  );
});

/**
 * Half of 65 is 32.5, so a radius of 33 rounds it fully.
 */
const styles = StyleSheet.create({
  color: { width: scale(65), height: scale(65), borderRadius: scale(33) },
});
