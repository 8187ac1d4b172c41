/*
 * Lays out help menus from data: a scrolling page of sections, each with a heading and its rows.
 * It keeps no state and knows no routes; the rows bring their own press handlers.
 */
import { StyleSheet, View } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { AppScrollView } from '@/ui/AppScrollView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { SectionItem, type SectionRow } from './SectionItem';

/**
 * Titles double as React keys: section titles must differ within a menu, and row titles within a
 * section.
 */
export interface MenuSection {
  title: string;
  rows: SectionRow[];
}

/** The form of the Pelmont edition's help menus. */
export function SectionMenu({ sections }: { sections: MenuSection[] }) {
  // The card colour lies behind the rows and the primary background behind the headings, which
  // sets them apart. The content colour needs six hex digits here too, as alpha digits are
  // appended for the line.
  const { card, primary } = themeProvider.colors;
  return (
    <OuterWrapper withHeaderInset style={{ backgroundColor: card.background }}>
      <AppScrollView>
        {sections.map(({ title, rows }) => (
          <View key={title}>
            <View
              style={[
                styles.header,
                { backgroundColor: primary.background, borderBottomColor: `${primary.content}33` },
              ]}
            >
              <Text role="heading" large primary fontWeight="700">
                {title}
              </Text>
            </View>
            {rows.map((row) => (
              <SectionItem key={row.title} {...row} />
            ))}
          </View>
        ))}
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({
  header: { paddingTop: 24, paddingBottom: 8, paddingHorizontal: scale(16), borderBottomWidth: 1 },
});
