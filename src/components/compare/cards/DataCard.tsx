import { StyleSheet, View } from 'react-native';
import { verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';
import { colorDetailItemStyle, PagerCard } from './PagerCard';
import { TableColumns, type TableColumnsProps } from './tableCells';

interface DataCardProps extends TableColumnsProps {
  /** Not needed where the headings of the columns say it. */
  title?: string;
}

/** A table as one page of a pager. */
export const DataCard = ({ title, ...table }: DataCardProps) => (
  <View style={colorDetailItemStyle}>
    <PagerCard>
      {title !== undefined && (
        <Text large center color={themeProvider.colors.card.content} style={styles.title}>
          {title}
        </Text>
      )}
      <TableColumns {...table} />
    </PagerCard>
  </View>
);

const styles = StyleSheet.create({ title: { width: '100%', marginTop: verticalScale(6) } });
