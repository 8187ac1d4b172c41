import { View } from 'react-native';
import { type ColumnTable, columnsOf } from '@/color/compare/columnTable';
import { themeManager } from '@/theme/themeManager';
import { colorDetailItemStyle, PagerCard } from '../cards/PagerCard';
import { TableColumns } from '../cards/tableCells';

interface DetailTableCardProps {
  /** One column for each component, the standard above the sample. */
  table: ColumnTable;
  standardHex?: string;
  sampleHex?: string;
}

/** Both colors side by side, with one row for each component. */
export function DetailTableCard({ table, standardHex, sampleHex }: DetailTableCardProps) {
  const [components, standard, sample, delta] = columnsOf(table);
  const [standardTitle, sampleTitle] = themeManager.compareColorTitles;
  return (
    <View style={colorDetailItemStyle}>
      <PagerCard border>
        <TableColumns
          table={[
            components,
            [standardTitle, ...standard.slice(1)],
            [sampleTitle, ...sample.slice(1)],
            delta,
          ]}
          columnColors={[undefined, standardHex, sampleHex]}
        />
      </PagerCard>
    </View>
  );
}
