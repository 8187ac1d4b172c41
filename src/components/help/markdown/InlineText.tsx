import type { MarkedToken, Token } from 'marked';
import type { StyleProp, TextStyle } from 'react-native';
import { links } from '@/platform/links';
import { Text } from '@/ui/text/Text';
import type { MarkdownStyles } from './createMarkdownStyles';

interface InlineTextProps {
  tokens: readonly Token[];
  styles: MarkdownStyles;
  style?: StyleProp<TextStyle>;
}

/** A text with its emphasis and links. */
export const InlineText = ({ tokens, styles, style }: InlineTextProps) => (
  <Text style={style}>
    {(tokens as MarkedToken[]).map((token, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a page's text never changes
      <Part key={index} token={token} styles={styles} />
    ))}
  </Text>
);

function Part({ token, styles }: { token: MarkedToken; styles: MarkdownStyles }) {
  switch (token.type) {
    case 'strong':
    case 'em':
    case 'del':
      return <InlineText tokens={token.tokens} styles={styles} style={styles[token.type]} />;
    case 'link':
      return (
        <Text accessibilityRole="link" style={styles.link} onPress={() => open(token.href)}>
          <InlineText tokens={token.tokens} styles={styles} />
        </Text>
      );
    case 'codespan':
      return <Text style={styles.codeInline}>{token.text}</Text>;
    case 'br':
      return <Text>{'\n'}</Text>;
    default:
      // The lines of a source text are no lines of the page.
      return <Text>{'text' in token ? token.text.replaceAll('\n', ' ') : token.raw}</Text>;
  }
}

function open(address: string): void {
  if (address) links.open(address).catch(() => {});
}
