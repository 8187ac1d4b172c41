/*
 * Turns inline tokens into nested Text elements, so that emphasis and links flow within one
 * paragraph. InlineText and Part call each other: a token with children goes back to InlineText,
 * which is how a link inside bold text keeps both styles.
 */
import type { MarkedToken, Token } from 'marked';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import type { MarkdownStyles } from './createMarkdownStyles';
import { openLink } from './openLink';
import { decodeEntities, textOfHtml } from './plainText';

interface InlineTextProps {
  tokens: readonly Token[];
  styles: MarkdownStyles;
  style?: StyleProp<TextStyle>;
  role?: 'heading';
}

/** A text with its emphasis and links. */
export const InlineText = ({ tokens, styles, style, role }: InlineTextProps) => (
  <Text role={role} style={style}>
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
      // The token's type is also the name of its style.
      return <InlineText tokens={token.tokens} styles={styles} style={styles[token.type]} />;
    case 'link':
      return (
        <Text accessibilityRole="link" style={styles.link} onPress={() => openLink(token.href)}>
          <InlineText tokens={token.tokens} styles={styles} />
        </Text>
      );
    case 'codespan':
      // Code is shown as written: &lt; stays &lt; and isn't decoded.
      return <Text style={styles.codeInline}>{token.text}</Text>;
    case 'br':
      return <Text>{'\n'}</Text>;
    case 'checkbox':
      return null; // Its item begins with it.
    case 'html':
      return <Text>{textOfHtml(token.text)}</Text>;
    // Plain text and other kinds end here. A token without a text field shows its raw source, and
    // entities such as &amp; are decoded in both cases.
    default:
      // The lines of a source text are no lines of the page.
      return <Text>{decodeEntities('text' in token ? token.text.replaceAll('\n', ' ') : token.raw)}</Text>;
  }
}
