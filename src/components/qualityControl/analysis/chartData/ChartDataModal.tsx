/*
 * Shows the page that was left in pendingChartData before the modal was opened, so
 * setPendingChartData has to be called ahead of the navigation. The rows make up a list, and
 * everything above them, from the key figure to the unit, is its header and scrolls along. Value,
 * decimals and limits are taken from the page as they are; nothing is calculated here.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { ChartDataPage } from '@/qc/analysis/ChartDataPage';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { inAppScrollView } from '@/ui/AppScrollView';
import { SubtleDivider } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { PageContainer } from '../../kit/QCSectionListPage';
import { formatToleranceValue } from '../../results/resultLook';
import { DriftDetailChart } from '../trends/DriftDetailChart';
import { ChartDataHeader, ChartDataLine } from './ChartDataLine';
import { consumePendingChartData } from './pendingChartData';

/** How a key figure comes about, and the runs behind it. Its texts are English in every language. */
export function ChartDataModal() {
  // Another page may be handed over while this one stays open.
  const [page] = useState(consumePendingChartData);
  // Nothing was handed over, or the subscription changed before this was opened: an empty page is
  // shown.
  if (!page) return <PageContainer />;
  // Rows are told apart by the uuid of their run, so a run may stand in the list only once. With
  // no rows the header is still drawn, with the text for an empty list below it.
  return (
    <PageContainer>
      <FlatList
        data={page.rows}
        keyExtractor={({ run }) => run.uuid}
        renderScrollComponent={inAppScrollView}
        ItemSeparatorComponent={SubtleDivider}
        ListHeaderComponent={<Explanation page={page} />}
        ListEmptyComponent={
          <Text medium color={themeProvider.colors.primary.contentSubtle}>
            No runs in the selected range.
          </Text>
        }
        renderItem={({ item }) => <ChartDataLine {...item} decimals={page.decimals} />}
      />
    </PageContainer>
  );
}

/**
 * Stands above the rows: the figure, how it is calculated, the chart and the unit.
 */
function Explanation({ page }: { page: ChartDataPage }) {
  const { value, unit, decimals, explanation, rows, warnLevel, failLevel } = page;
  const { colors, textSizes } = themeProvider;
  // The chart needs two rows at least, since one point makes no course. Its points are spaced by
  // their place in the list and only labelled with the run number: runs 3, 7 and 8 get xIndex 0, 1
  // and 2. The unit serves as title, axis label and tooltip alike.
  return (
    <>
      <Text primary bold textSize={textSizes.massive_plus} style={styles.value}>
        {`${formatToleranceValue(value, decimals)} ${unit}`}
      </Text>
      <QCSectionHeader title="How it's calculated" />
      <View style={styles.paragraphs}>
        {explanation.map((paragraph) => (
          <Text
            key={paragraph}
            medium
            color={colors.primary.contentSubtle}
            style={{ lineHeight: 1.4 * textSizes.medium }}
          >
            {paragraph}
          </Text>
        ))}
      </View>
      {rows.length > 1 && (
        <DriftDetailChart
          data={rows.map(({ run, value: y }, xIndex) => ({ x: String(run.runNumber), y, xIndex }))}
          warnLevel={warnLevel}
          failLevel={failLevel}
          digits={decimals}
          title={unit}
          yAxisLabel={unit}
          tooltipUnit={unit}
        />
      )}
      <QCSectionHeader title="Data" />
      <ChartDataHeader unit={unit} />
    </>
  );
}

const styles = StyleSheet.create({
  value: { marginTop: verticalScale(10) },
  paragraphs: { gap: 8, marginBottom: verticalScale(14) },
});
