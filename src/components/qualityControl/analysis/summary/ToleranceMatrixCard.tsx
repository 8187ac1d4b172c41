/*
 * Folds out a table with a row for each tolerance and a column for each run. Labels and results
 * are two separate trees, because only the results scroll sideways. They line up by walking the
 * same parts and rows in the same order with shared heights. Results are looked up by column
 * index, so the results of a part and the cells of a row have to follow the order of runs.
 */
import { useRef, useState } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { ToleranceMatrix } from '@/qc/analysis/toleranceMatrix';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { PartHeaderPill } from '../../results/PartHeaderPill';
import { ResultPill } from '../../results/ResultPill';
import { ToleranceLabelCell, ToleranceValueCell } from '../../results/ToleranceCells';

/**
 * Both heights are used by Labels and by Results. Changed on one side only, they would shift the
 * rows below against their labels.
 */
const titleHeight = verticalScale(28);
const partHeight = verticalScale(26);
/**
 * Run titles, result pills and value cells share this width, which keeps the columns straight.
 * Unlike the heights it isn't scaled.
 */
const columnWidth = 46;

/** All results of all runs. It opens at the newest. */
export function ToleranceMatrixCard({ matrix }: { matrix: ToleranceMatrix }) {
  // Starts closed. Results is mounted only while the table is open, so each opening gets fresh
  // refs and goes to the newest run again.
  const [isOpen, setOpen] = useState(false);
  if (matrix.runs.length === 0 || matrix.parts.length === 0) return null;
  return (
    <View>
      <Pressable role="button" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.title}>
        <Text primary large>
          {isOpen ? '▾' : '▸'}
        </Text>
        <QCSectionHeader title={strings.quality_control.tolerance_matrix_title} textTransform="none" />
      </Pressable>
      {isOpen && (
        <View style={[styles.box, { backgroundColor: themeProvider.colors.navigation.background }]}>
          <Labels {...matrix} />
          <Results {...matrix} />
        </View>
      )}
    </View>
  );
}

/**
 * The empty view on top keeps the height of the row of run titles, which exists only on the
 * scrolling side.
 */
const Labels = ({ parts }: ToleranceMatrix) => (
  <View style={styles.labels}>
    <View style={{ height: titleHeight }} />
    {parts.map(({ part, partName, rows }) => (
      <View key={part.uuid}>
        <View style={{ height: partHeight }}>
          <PartHeaderPill name={partName} hex={part.hex} />
        </View>
        {rows.map(({ entryId, label }) => (
          <ToleranceLabelCell key={entryId} label={label} />
        ))}
      </View>
    ))}
  </View>
);

/**
 * The run at index 2 of runs takes results[2] of each part and cells[2] of each row. An array in
 * another order would put values under the wrong run without any error.
 */
function Results({ runs, parts }: ToleranceMatrix) {
  const view = useRef<ScrollViewInstance>(null);
  // A ref and not state, as a change of it needs no new drawing.
  const wasAtEnd = useRef(false);
  // Waits for the content to have a size, since before that there is no end to scroll to. Later
  // changes of size leave the position alone, so a user who has scrolled back isn't pulled away.
  // Without animation the older runs don't rush past on opening.
  function showNewest() {
    if (wasAtEnd.current) return;
    wasAtEnd.current = true;
    view.current?.scrollToEnd({ animated: false });
  }
  return (
    <ScrollView horizontal ref={view} showsHorizontalScrollIndicator={false} onContentSizeChange={showNewest}>
      <View>
        <View style={styles.row}>
          {runs.map(({ uuid, runNumber }) => (
            <View key={uuid} style={styles.runTitle}>
              <Text
                bold
                center
                numberOfLines={1}
                color={themeProvider.colors.primary.contentSubtle}
                textSize={themeProvider.textSizes.small}
              >
                {strings.quality_control.tolerance_matrix_run_col({ number: runNumber })}
              </Text>
            </View>
          ))}
        </View>
        {parts.map(({ part, results, rows }) => (
          <View key={part.uuid}>
            <View style={styles.row}>
              {runs.map(({ uuid }, column) => (
                <ResultPill key={uuid} result={results[column]} width={columnWidth} rowHeight={partHeight} />
              ))}
            </View>
            {rows.map(({ entryId, digits, cells }) => (
              <View key={entryId} style={styles.row}>
                {runs.map(({ uuid }, column) => (
                  <ToleranceValueCell key={uuid} {...cells[column]} width={columnWidth} digits={digits} />
                ))}
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  box: { flexDirection: 'row', borderRadius: 8, padding: scale(8) },
  labels: { width: 120, paddingRight: scale(6) },
  row: { flexDirection: 'row' },
  runTitle: { justifyContent: 'center', width: columnWidth, height: titleHeight },
});
