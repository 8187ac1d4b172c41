/*
 * Builds the style sheet for rendered Markdown, one entry for each kind of element. Colours and
 * the code typeface are read during the call, not when the module loads, so a sheet already made
 * keeps its old look after a theme change until the function is called again.
 */
import { StyleSheet, type TextStyle } from 'react-native';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { fixedWidthTypeface } from '@/ui/text/fixedWidthTypeface';

/**
 * The extra styles are spread last, so they can override the size, line height or colour set
 * before them. A call such as sized(16, 24) takes plain design sizes; scaling happens here, so
 * callers must not scale them first.
 */
const sized = (fontSize: number, lineHeight: number, more: TextStyle = {}): TextStyle => ({
  fontSize: scale(fontSize),
  lineHeight: scale(lineHeight),
  color: themeProvider.colors.primary.content,
  ...more,
});

/** How the parts of a help page look, by the names of their elements. */
export function createMarkdownStyles() {
  const { primary, card } = themeProvider.colors;
  // A theme may leave the underlay out; code and table headers then take the page's background.
  const underlay = card.underlay ?? primary.background;
  const code = {
    ...sized(14, 20),
    fontFamily: fixedWidthTypeface(),
    backgroundColor: underlay,
  };
  // Shared by headings 2 to 6, which differ only in size. Heading 1 has its own weight, centring
  // and bottom margin.
  const spacedHeading: TextStyle = { fontWeight: '600', marginTop: scale(8), marginBottom: scale(8) };
  return StyleSheet.create({
    body: { paddingHorizontal: scale(24), paddingBottom: scale(32) },
    heading1: sized(20, 28, {
      fontWeight: '700',
      textAlign: 'center',
      width: '100%',
      marginBottom: scale(12),
    }),
    heading2: sized(22, 32, spacedHeading),
    heading3: sized(18, 26, spacedHeading),
    heading4: sized(16, 24, spacedHeading),
    heading5: sized(14, 20, spacedHeading),
    heading6: sized(12, 18, spacedHeading),
    text: sized(16, 24),
    paragraph: { marginBottom: scale(12) },
    strong: { fontWeight: '700' },
    em: { fontStyle: 'italic' },
    del: { textDecorationLine: 'line-through' },
    link: { color: primary.contentImportant, textDecorationLine: 'underline' },
    list: { marginBottom: scale(12) },
    listItem: { flexDirection: 'row', gap: scale(8), marginBottom: scale(6) },
    listItemContent: { flex: 1 },
    blockquote: {
      backgroundColor: card.background,
      borderLeftWidth: 4,
      borderLeftColor: primary.contentImportant,
      paddingHorizontal: scale(12),
      paddingTop: scale(12),
      marginBottom: scale(12),
    },
    codeInline: code,
    codeBlock: { ...code, padding: scale(12), marginBottom: scale(12), borderRadius: scale(6) },
    table: {
      borderWidth: 1,
      borderColor: card.border,
      borderRadius: scale(6),
      overflow: 'hidden',
      marginBottom: scale(12),
    },
    tableRow: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: card.border },
    tableHeader: { flexDirection: 'row', backgroundColor: underlay },
    tableCell: { flex: 1, padding: scale(10) },
    tableHeaderText: { fontWeight: '600' },
    hr: { height: 1, backgroundColor: card.border, marginVertical: scale(12) },
    image: { width: '100%', height: scale(180), marginVertical: scale(12), borderRadius: scale(8) },
  });
}

/**
 * Derived from the function, so a new entry reaches the type without a second list to keep in
 * step.
 */
export type MarkdownStyles = ReturnType<typeof createMarkdownStyles>;
