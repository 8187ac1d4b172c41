/*
 * Draws a table token as one header row and a row for each further line. Both go through the same
 * Row, and each cell's tokens go to Runs, so links, pictures and videos work in cells as they do
 * in paragraphs.
 */
import type { Tokens } from 'marked';
import { View } from 'react-native';
import type { MarkdownStyles } from './createMarkdownStyles';
import { Runs } from './Runs';

interface MarkdownTableProps {
  table: Tokens.Table;
  styles: MarkdownStyles;
}

export const MarkdownTable = ({ table, styles }: MarkdownTableProps) => (
  <View style={styles.table}>
    <Row cells={table.header} styles={styles} isHeader />
    {table.rows.map((cells, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a page's text never changes
      <Row key={index} cells={cells} styles={styles} />
    ))}
  </View>
);

interface RowProps {
  cells: Tokens.TableCell[];
  styles: MarkdownStyles;
  /**
   * Left out for body rows, which then take the plain row style.
   */
  isHeader?: boolean;
}

/**
 * Header text gets its style on top of the normal one; for other rows the entry is false or
 * undefined, which React Native skips.
 */
const Row = ({ cells, styles, isHeader }: RowProps) => (
  <View style={isHeader ? styles.tableHeader : styles.tableRow}>
    {cells.map(({ tokens }, column) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a page's text never changes
      <View key={column} style={styles.tableCell}>
        <Runs tokens={tokens} styles={styles} style={[styles.text, isHeader && styles.tableHeaderText]} />
      </View>
    ))}
  </View>
);
