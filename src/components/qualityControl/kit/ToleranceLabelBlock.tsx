import { StyleSheet, View } from 'react-native';
import type { ToleranceEntry } from '@/qc/settings/QCJobStepSettings';
import { toleranceCardSubtitle, toleranceCardTitle } from '@/qc/settings/toleranceLabels';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

interface ToleranceLabelBlockProps {
  entry: ToleranceEntry;
  /** Whether the part is judged by one scan, which needs no statistics. */
  singleScan?: boolean;
  compact?: boolean;
}

/** What an entry judges. In a narrow place it goes on in further lines: cut, several would read alike. */
export function ToleranceLabelBlock({ entry, singleScan, compact }: ToleranceLabelBlockProps) {
  const { textSizes, colors } = themeProvider;
  const subtitle = toleranceCardSubtitle(entry, { singleScan });
  return (
    <View style={styles.block}>
      <Text primary bold textSize={compact ? textSizes.medium : textSizes.large}>
        {toleranceCardTitle(entry)}
      </Text>
      {subtitle !== '' && (
        <Text color={colors.primary.contentSubtle} textSize={compact ? textSizes.small : textSizes.medium}>
          {subtitle}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ block: { flex: 1 } });
