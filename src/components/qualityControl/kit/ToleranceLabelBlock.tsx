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
  /** In a narrow place: goes on in further lines rather than being cut. */
  wraps?: boolean;
}

/** What an entry judges, in two lines. */
export function ToleranceLabelBlock({ entry, singleScan, compact, wraps }: ToleranceLabelBlockProps) {
  const { textSizes, colors } = themeProvider;
  const subtitle = toleranceCardSubtitle(entry, { singleScan });
  return (
    <View style={styles.block}>
      <Text
        primary
        bold
        textSize={compact ? textSizes.medium : textSizes.large}
        numberOfLines={wraps ? undefined : 1}
      >
        {toleranceCardTitle(entry)}
      </Text>
      {subtitle !== '' && (
        <Text
          color={colors.primary.contentSubtle}
          textSize={compact ? textSizes.small : textSizes.medium}
          numberOfLines={wraps ? undefined : 1}
        >
          {subtitle}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ block: { flex: 1 } });
