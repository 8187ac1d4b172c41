/*
 * Shows the tolerances of a part in one of two forms: a table of bare limits while it is being
 * measured, or a coloured bar with the result that opens to the measured values. Nothing is judged
 * here; the stats come from outside, and the only state is whether the bar is open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { contrastingHex } from '@/color/contrastingHex';
import { colorAndTextForQCResult } from '@/qc/judging/colorAndTextForQCResult';
import type { RunStepStats } from '@/qc/judging/RunStepStats';
import { stepResultFromStats } from '@/qc/judging/summarizeRuns';
import { QCResultType } from '@/qc/records/QCResultType';
import type { QCJobStepSettings, ToleranceEntry } from '@/qc/settings/QCJobStepSettings';
import { sortToleranceEntries } from '@/qc/settings/sortToleranceEntries';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { ToleranceColumnHeader, ToleranceRow, ToleranceTable } from '../../results/ToleranceTable';

/**
 * A function, so that the background is read from the theme at each render. A constant would keep
 * the colour from when the module was loaded.
 */
const panel = () => [styles.panel, { backgroundColor: themeProvider.colors.navigation.background }];

interface LimitsProps {
  limits: readonly ToleranceEntry[];
  /**
   * True if the part asks for at most one sample: 1 gives true, 3 gives false.
   */
  singleScan: boolean;
}

/** The limits of a part that is still being measured. */
export const QCJobStepToleranceLimits = ({ limits, singleScan }: LimitsProps) => (
  <View style={panel()}>
    <ToleranceColumnHeader />
    {sortToleranceEntries(limits).map((entry) => (
      <ToleranceRow key={entry.id} def={entry} singleScan={singleScan} />
    ))}
  </View>
);

interface RunStepResultViewProps {
  /**
   * Missing until the run step has been judged, which happens after the render that brings its
   * last scan.
   */
  stats?: RunStepStats;
  settings: QCJobStepSettings;
}

/** The result of a part as a bar; pressing it shows what was measured. */
export function RunStepResultView({ stats, settings }: RunStepResultViewProps) {
  // The head uses the uuid of the run step as key, so another part starts with its bar closed.
  const [isOpen, setOpen] = useState(false);
  const result = stepResultFromStats(stats);
  // Without stats there is nothing to open, and an incomplete result gets no bar. Past this line
  // `stats` is certain to be there for the table.
  if (!stats || result === QCResultType.Incomplete) return null;
  const [color, text] = colorAndTextForQCResult(result);
  // Derived from the colour of the bar, so that the text stands out whatever the result is.
  const textColor = contrastingHex(color);
  // The label for screen readers keeps the normal spelling; the capitals are only for the eye.
  return (
    <View style={panel()}>
      <Pressable
        role="button"
        aria-label={text}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={[styles.bar, { backgroundColor: color }]}
      >
        <Text
          bold
          center
          color={textColor}
          textSize={1.2 * themeProvider.textSizes.massive_plus}
          style={styles.result}
        >
          {text.toUpperCase()}
        </Text>
        <Text large color={textColor} style={styles.mark}>
          {isOpen ? '▾' : '▸'}
        </Text>
      </Pressable>
      {isOpen && (
        <ToleranceTable
          entries={stats.entries}
          defs={settings.tolerances}
          singleScan={settings.numberOfSampleScans <= 1}
        />
      )}
    </View>
  );
}

/**
 * The mark is positioned absolutely, so it takes no room and the result stays centred over the
 * full width of the bar.
 */
const styles = StyleSheet.create({
  panel: { borderRadius: 8, overflow: 'hidden', padding: scale(10) },
  bar: { borderRadius: 6, justifyContent: 'center', minHeight: verticalScale(52) },
  result: { width: '100%' },
  mark: { position: 'absolute', right: scale(14) },
});
