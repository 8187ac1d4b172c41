import { StyleSheet, type TextStyle, View, type ViewProps } from 'react-native';
import type { ColumnTable } from '@/color/compare/columnTable';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { UncutText } from '@/ui/text/UncutText';

interface ColumnProps extends ViewProps {
  /** Takes only the width that it needs. */
  isHeaderColumn: boolean;
}

export const Column = ({ isHeaderColumn, style, ...props }: ColumnProps) => (
  <View {...props} style={[styles.column, !isHeaderColumn && styles.valueColumn, style]} />
);

export const CellContainer = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.cellContainer, style]} />
);

interface CellProps {
  row: number;
  column: number;
  children: string;
}

function cellWeight({ row, column }: CellProps): TextStyle['fontWeight'] {
  const { isPelmont } = themeManager;
  if (row === 0) return isPelmont ? 'bold' : 'normal';
  if (column === 0) return '500';
  return isPelmont ? 'normal' : 'bold';
}

export function Cell(props: CellProps) {
  const { medium, large } = themeProvider.textSizes;
  const isLabel = props.row === 0 || props.column === 0;
  return (
    <UncutText
      color={themeProvider.colors.card.content}
      fontSize={isLabel ? medium : large}
      fontWeight={cellWeight(props)}
    >
      {props.children}
    </UncutText>
  );
}

export interface TableColumnsProps {
  table: ColumnTable;
  /** Whether the first row holds the headings of the columns. */
  hasHeadings?: boolean;
  /** Shown below the headings of the columns. */
  columnColors?: readonly (string | undefined)[];
}

/** The columns of a table, side by side. */
export const TableColumns = ({ table, hasHeadings = true, columnColors }: TableColumnsProps) => (
  <View style={styles.table}>
    {table.map((cells, column) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its place
      <Column key={column} isHeaderColumn={column === 0}>
        {cells.map((text, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its place
          <CellContainer key={row}>
            <Cell row={hasHeadings ? row : row + 1} column={column}>
              {text}
            </Cell>
            {columnColors && row === 0 && <ColorBar color={columnColors[column]} />}
          </CellContainer>
        ))}
      </Column>
    ))}
  </View>
);

/** Takes its room also without a color, so that all headings stand at one height. */
const ColorBar = ({ color }: { color?: string }) => (
  <View
    style={[
      styles.colorBar,
      color !== undefined && {
        backgroundColor: color,
        borderWidth: StyleSheet.hairlineWidth,
        borderColor: themeProvider.colors.card.border,
      },
    ]}
  />
);

const styles = StyleSheet.create({
  table: {
    flex: 1,
    width: '95%',
    flexDirection: 'row',
    gap: scale(4),
    alignItems: 'center',
    justifyContent: 'center',
  },
  column: { height: '90%', alignItems: 'center', justifyContent: 'space-around' },
  valueColumn: { flex: 1 },
  cellContainer: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  colorBar: { width: scale(40), height: scale(6), borderRadius: 5 },
});
