/*
 * Lays out four cards that tabulate the difference of two colors as Lab, LCh, RGB and CMYK. The
 * first three tables come straight from the helper during render. The CMYK table arrives through a
 * hook with a ready flag, which is passed on so that the picture waits for it. One table component
 * draws all four.
 */
import { StyleSheet, View } from 'react-native';
import type { ColumnTable } from '@/color/compare/columnTable';
import { useHoldPicture } from '@/components/shareImage/pictureParts';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { useCmykTable } from '../cards/useCmykTable';
import type { DeltaAttrHelper } from '../DeltaAttrHelper';
import { PictureCard } from './PictureCard';

interface ColorDataCardsProps {
  deltaAttrHelper: DeltaAttrHelper;
}

/**
 * Shared by the four cards, which at the default two per row fill two rows of equal height.
 */
const cardHeight = 150;

/** The values of both colors in the notations that most people know. */
export const ColorDataCards = ({ deltaAttrHelper: helper }: ColorDataCardsProps) => (
  <>
    {['lab', 'lch', 'rgb'].map((notation) => (
      <PictureCard key={notation} title={helper.titleForColorDelta(notation)} height={cardHeight}>
        <Table table={helper.asTableData(notation)} />
      </PictureCard>
    ))}
    <CmykDataCard deltaAttrHelper={helper} />
  </>
);

function CmykDataCard({ deltaAttrHelper }: ColorDataCardsProps) {
  const { table, isReady } = useCmykTable(deltaAttrHelper);
  // Without this hold the picture could be taken while the CMYK values are still pending.
  useHoldPicture(isReady);
  return (
    <PictureCard title={deltaAttrHelper.cmykDeltaTitle()} height={cardHeight}>
      <Table table={table} />
    </PictureCard>
  );
}

/**
 * The outer array holds columns, so a cell is table[column][row]. Row 0 is centered and light, and
 * column 0 is light too. Column 1, row 2 is thus bold and right-aligned, while column 0, row 2 is
 * light and right-aligned.
 */
const Table = ({ table }: { table: ColumnTable }) => (
  <View style={styles.table}>
    {table.map((cells, column) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its place
      <View key={column} style={styles.column}>
        {cells.map((text, row) => (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is known by its place
            key={row}
            textSize={12}
            textAlign={row === 0 ? 'center' : 'right'}
            fontWeight={row === 0 || column === 0 ? '100' : '700'}
            color={themeProvider.colors.card.content}
            style={styles.cell}
          >
            {text}
          </Text>
        ))}
      </View>
    ))}
  </View>
);

/**
 * Since the columns are laid out independently, only the fixed cell height keeps their rows level
 * with each other.
 */
const styles = StyleSheet.create({
  table: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  column: { marginHorizontal: 4 },
  // An empty text would have no height of its own.
  cell: { height: 23, padding: 4 },
});
