/*
 * Draws a help text by having marked split it into block tokens and giving each block its own
 * view. Quotes and list items hold blocks themselves, so they go back through Blocks, and nesting
 * works to any depth. Text within a block is left to Runs, which also places pictures and videos.
 * One set of styles is made at the top and passed down.
 */
import { type MarkedToken, marked, type Token, type Tokens } from 'marked';
import { View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { createMarkdownStyles, type MarkdownStyles } from './createMarkdownStyles';
import { MarkdownTable } from './MarkdownTable';
import { textOfHtml } from './plainText';
import { Runs } from './Runs';

interface BlocksProps {
  tokens: readonly Token[];
  styles: MarkdownStyles;
}

/** A formatted help text. */
export function Markdown({ children }: { children: string }) {
  const styles = createMarkdownStyles();
  return (
    <View style={styles.body}>
      <Blocks tokens={marked.lexer(children)} styles={styles} />
    </View>
  );
}

const Blocks = ({ tokens, styles }: BlocksProps) =>
  (tokens as MarkedToken[]).map((token, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a page's text never changes
    <Block key={index} token={token} styles={styles} />
  ));

/**
 * The cast in Blocks narrows the tokens to marked's own kinds, which lets this switch know the
 * fields of each.
 */
function Block({ token, styles }: { token: MarkedToken; styles: MarkdownStyles }) {
  switch (token.type) {
    case 'heading':
      return (
        <Runs
          role="heading"
          tokens={token.tokens}
          styles={styles}
          style={styles[`heading${token.depth as 1 | 2 | 3 | 4 | 5 | 6}`]}
        />
      );
    case 'paragraph':
      return (
        <View style={styles.paragraph}>
          <Runs tokens={token.tokens} styles={styles} />
        </View>
      );
    // The text of a list item can come as such a token with inline children. Without children, the
    // token itself is passed on as the only one.
    case 'text':
      return <Runs tokens={token.tokens ?? [token]} styles={styles} />;
    case 'list':
      return <List list={token} styles={styles} />;
    case 'blockquote':
      return (
        <View style={styles.blockquote}>
          <Blocks tokens={token.tokens} styles={styles} />
        </View>
      );
    // Code keeps its line breaks and isn't searched for links or entities.
    case 'code':
      return <Text style={styles.codeBlock}>{token.text}</Text>;
    case 'table':
      return <MarkdownTable table={token} styles={styles} />;
    case 'hr':
      return <View style={styles.hr} />;
    case 'html': {
      // HTML that leaves only white space once its text is taken out draws nothing, so no empty
      // paragraph adds a gap.
      const text = textOfHtml(token.text).trim();
      return text ? <Text style={[styles.text, styles.paragraph]}>{text}</Text> : null;
    }
    // Tokens that show nothing, such as the space between blocks, end here.
    default:
      return null;
  }
}

/**
 * A task's box wins over number and bullet. In an ordered list that starts at 3, the item with
 * index 1 gets "4.".
 */
function markOf({ items, ordered, start }: Tokens.List, index: number): string {
  const { task, checked } = items[index];
  if (task) return checked ? '☑' : '☐';
  return ordered ? `${Number(start) + index}.` : '•';
}

/**
 * The mark and the content stand side by side in one row view, so an item with several blocks or
 * an inner list still has a single mark.
 */
const List = ({ list, styles }: { list: Tokens.List; styles: MarkdownStyles }) => (
  <View style={styles.list}>
    {list.items.map((item, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a page's text never changes
      <View key={index} style={styles.listItem}>
        <Text style={styles.text}>{markOf(list, index)}</Text>
        <View style={styles.listItemContent}>
          <Blocks tokens={item.tokens} styles={styles} />
        </View>
      </View>
    ))}
  </View>
);
