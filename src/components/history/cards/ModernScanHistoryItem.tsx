/*
 * Renders a scan as a card and leaves the frame, the notes and the deletion to ModernCard. The
 * scan's wrapper yields two colors, which go to the card and also color the icon, the footer and
 * the gauge. The notes are read from the color reading and written back through saveScanNotes.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHideScanValues } from '@/app/hooks/storeHooks';
import { useProductColor } from '@/app/hooks/useProductColor';
import type { Scan } from '@/color/Scan';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { ColorText } from '@/ui/color/ColorText';
import { LinearGlossGauge } from '@/ui/color/gloss/LinearGlossGauge';
import { Text } from '@/ui/text/Text';
import { HistoryDeviceIcon } from '../HistoryDeviceIcon';
import type { HistoryCardProps } from '../HistoryPage';
import { deleteScans, saveScanNotes } from '../records';
import { topMatchOf } from '../topMatchOf';
import { ModernCard } from './ModernCard';

/**
 * As a memo it renders again only when a prop changes by reference or one of its hooks has news,
 * so a scan has to be replaced, not changed in place, for new notes to show.
 */
export const ModernScanHistoryItem = memo(function ModernScanHistoryItem(props: HistoryCardProps<Scan>) {
  const scan = props.item;
  const { standardWrapper } = scan;
  // The footer appends two alpha digits to conHex, so it has to have six digits: B0 is 176 of 255,
  // about 69 % opaque.
  const { hex, conHex } = useProductColor(standardWrapper);
  const areValuesHidden = useHideScanValues();
  const color = standardWrapper.selectedColor();
  // Without a top match this is undefined, and the card gets no footer row.
  const matchTitle = topMatchOf(scan)?.scanHistoryTitle();
  return (
    <ModernCard
      {...props}
      hexes={[hex]}
      tint={conHex}
      icon={<HistoryDeviceIcon model={scan.model} size={18} color={conHex} />}
      notes={scan.colorReading.extra_data.notes ?? ''}
      saveNotes={saveScanNotes}
      deleteQuestion={{
        title: strings.scan_history.delete_scan,
        message: strings.scan_history.delete_scan_confirm,
      }}
      deleteItem={(deleted) => deleteScans([deleted])}
      footer={
        matchTitle && (
          <View style={styles.match}>
            <MaterialCommunityIcons name="palette-swatch-variant" size={scale(14)} color={`${conHex}B0`} />
            <Text numberOfLines={1} fontWeight="300" textSize={scale(13)} color={conHex} style={styles.title}>
              {matchTitle}
            </Text>
          </View>
        )
      }
    >
      {color && !areValuesHidden && <ColorText colorProvider={color} />}
      {color?.gloss && <LinearGlossGauge wrapper={standardWrapper} tintColor={conHex} fillColor={hex} />}
    </ModernCard>
  );
});

const styles = StyleSheet.create({
  match: { flexDirection: 'row', alignItems: 'center', gap: scale(6), paddingTop: verticalScale(4) },
  title: { flex: 1 },
});
