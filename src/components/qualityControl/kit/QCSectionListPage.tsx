/*
 * The frame of a page with a sectioned list: a container, what floats above the list, and the list
 * itself. Headers, dividers, scrolling and batch sizes have defaults, which stand before the
 * caller's props and so give way to them.
 */
import type { ComponentType, ReactNode } from 'react';
import { SectionList, type SectionListProps, StyleSheet, type ViewProps } from 'react-native';
import { scale, verticalScale } from '@/theme/scaling';
import { inAppScrollView } from '@/ui/AppScrollView';
import { OuterWrapper, SubtleDivider } from '@/ui/pagePrimitives';
import { QCSectionHeader } from './QCSectionHeader';

/**
 * Adds the space at the sides, which another `ContainerComponent` has to bring itself.
 */
export const PageContainer = ({ style, ...props }: ViewProps) => (
  <OuterWrapper {...props} style={[styles.page, style]} />
);

/**
 * An empty title leaves the section without a header, instead of with a blank one.
 */
interface TitledSection {
  title: string;
}

/**
 * Takes all props of a `SectionList`. One that is given replaces the default whole: a
 * `contentContainerStyle`, for example, also drops the space at the end of the list.
 */
interface QCSectionListPageProps<Item, Section> extends SectionListProps<Item, Section> {
  ContainerComponent?: ComponentType<ViewProps>;
  /** What floats above the list, such as the main button of the page. */
  children?: ReactNode;
}

/** Quick with long lists: it draws what is near the screen. */
export const QCSectionListPage = <Item, Section extends TitledSection>({
  ContainerComponent = PageContainer,
  children,
  ...props
}: QCSectionListPageProps<Item, Section>) => (
  <ContainerComponent>
    {children}
    <SectionList<Item, Section>
      renderSectionHeader={({ section }) =>
        section.title ? <QCSectionHeader title={section.title} /> : null
      }
      ItemSeparatorComponent={SubtleDivider}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      renderScrollComponent={inAppScrollView}
      initialNumToRender={10}
      maxToRenderPerBatch={5}
      windowSize={5}
      {...props}
    />
  </ContainerComponent>
);

/**
 * The large space at the end lets the last rows be scrolled clear of buttons that float above the
 * list.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: scale(18) },
  content: { paddingBottom: verticalScale(240) },
});
