/*
 * Lays out key figures as a wrapping grid of cards, part by part, under one section header. Parts
 * without figures are dropped first, and the figures of the rest are flattened into one order that
 * gives each card its place in the entrance. A press on a card goes up with both the figure and
 * its section.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import type { KeyFigure, SummaryPartSection } from '@/qc/analysis/summarySections';
import { verticalScale } from '@/theme/scaling';
import { QCSectionHeader } from '../../kit/QCSectionHeader';
import { PartHeaderPill } from '../../results/PartHeaderPill';
import { Entrance } from './Entrance';
import { KPI } from './KPI';

interface KeyFiguresProps {
  sections: readonly SummaryPartSection[];
  onFigurePress: (figure: KeyFigure, section: SummaryPartSection) => void;
}

/** A card for each limit of each part. */
export function KeyFigures({ sections, onFigurePress }: KeyFiguresProps) {
  // The name pills further down go by the count of sections, not of judged ones, so a lone judged
  // part out of two is still named.
  const judged = sections.filter(({ figures }) => figures.length > 0);
  if (judged.length === 0) return null;
  // Places count on across parts: with two figures in the first part and three in the second, the
  // second part's cards get 2, 3 and 4. indexOf compares by identity, which works because flatMap
  // keeps the very same figure objects.
  const order = judged.flatMap(({ figures }) => figures);
  return (
    <>
      <QCSectionHeader title={strings.quality_control.section_tolerance_summary} />
      {judged.map((section) => (
        <View key={section.part.uuid} style={styles.section}>
          {sections.length > 1 && (
            <PartHeaderPill name={section.partName} hex={section.part.hex} style={styles.name} />
          )}
          <View style={styles.figures}>
            {section.figures.map((figure) => (
              <Entrance key={figure.entry.id} place={order.indexOf(figure)} style={styles.figure}>
                <KPI {...figure} onPress={() => onFigurePress(figure, section)} />
              </Entrance>
            ))}
          </View>
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8, marginBottom: verticalScale(14) },
  name: { alignSelf: 'flex-start', maxWidth: '100%' },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  figure: { flexGrow: 1, width: '47%' },
});
