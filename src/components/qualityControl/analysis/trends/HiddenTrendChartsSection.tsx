/*
 * Lists the hidden charts, a row for each, and reports a press on a row so that the parent can
 * bring the chart back. It keeps no state: the parent decides which charts are listed and which
 * row lights up.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet } from 'react-native';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { MovingBlock } from './MovingBlock';
import { PulseOverlay } from './PulseOverlay';

/**
 * The id goes back through onRestore and serves as key, so it has to be unique in the list; the
 * title is what is shown and read out.
 */
interface HiddenChart {
  id: string;
  title: string;
}

interface HiddenTrendChartsSectionProps {
  charts: readonly HiddenChart[];
  onRestore: (chartId: string) => void;
  /** The row that lights up. */
  pulseId?: string;
}

export function HiddenTrendChartsSection({ charts, onRestore, pulseId }: HiddenTrendChartsSectionProps) {
  // Otherwise the header would stand there without a row.
  if (charts.length === 0) return null;
  const { trends_hidden_charts, trends_restore_chart } = strings.quality_control;
  const { contentSubtle } = themeProvider.colors.primary;
  // The eye icon has no text, so the label for screen readers joins the title with what a press
  // does. The pulse is rendered after the row and so lies over it; without a pulseId no row
  // matches.
  return (
    <MovingBlock style={styles.section}>
      <QCSectionHeader title={trends_hidden_charts} textTransform="none" />
      {charts.map(({ id, title }) => (
        <MovingBlock key={id}>
          <Pressable
            role="button"
            accessibilityLabel={`${title} — ${trends_restore_chart}`}
            onPress={() => onRestore(id)}
            style={styles.row}
          >
            <Text medium color={contentSubtle} style={styles.title}>
              {title}
            </Text>
            <FontAwesome name="eye" size={scale(18)} color={contentSubtle} />
          </Pressable>
          {pulseId === id && <PulseOverlay />}
        </MovingBlock>
      ))}
    </MovingBlock>
  );
}

/**
 * The minimum height isn't scaled, so a row stays large enough to hit on small screens where the
 * padding shrinks.
 */
const styles = StyleSheet.create({
  section: { gap: verticalScale(8) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    minHeight: 44,
    paddingHorizontal: scale(12),
    paddingVertical: verticalScale(8),
    borderRadius: 8,
    backgroundColor: '#FFFFFF14',
  },
  title: { flex: 1 },
});
