/*
 * Draws inline tokens as a sequence of texts, video cards and pictures. inlineRuns does the
 * cutting, and each run is told apart by the field it carries. A picture or video thus stands
 * beside the texts and not inside one.
 */
import type { Token, Tokens } from 'marked';
import { Image, Pressable, type StyleProp, type TextStyle } from 'react-native';
import type { MarkdownStyles } from './createMarkdownStyles';
import { InlineText } from './InlineText';
import { inlineRuns, linkText, videoIdOf } from './inlineRuns';
import { openLink } from './openLink';
import { decodeEntities } from './plainText';
import { YouTubeVideoCard } from './YouTubeVideoCard';

interface RunsProps {
  tokens: readonly Token[];
  styles: MarkdownStyles;
  /** For the text, like the role. */
  style?: StyleProp<TextStyle>;
  role?: 'heading';
}

/** A text with the pictures and videos that stand in it. */
export const Runs = ({ tokens, styles, style = styles.text, role }: RunsProps) =>
  inlineRuns(tokens).map((run, index) => {
    // The place in the list will do as a key, as runs have no state that would have to move with
    // them.
    const key = String(index);
    if ('text' in run)
      return <InlineText key={key} tokens={run.text} styles={styles} style={style} role={role} />;
    if ('video' in run) {
      return (
        <YouTubeVideoCard
          key={key}
          videoId={videoIdOf(run.video)}
          title={decodeEntities(linkText(run.video))}
        />
      );
    }
    // What is left is a picture run; spreading it passes the image and, for a linked picture, its
    // address.
    return <Picture key={key} {...run} styles={styles} />;
  });

interface PictureProps {
  image: Tokens.Image;
  href?: string;
  styles: MarkdownStyles;
}

function Picture({ image, href, styles }: PictureProps) {
  const label = decodeEntities(image.text);
  const picture = (
    <Image
      source={{ uri: decodeEntities(image.href) }}
      accessibilityLabel={label}
      resizeMode="contain"
      style={styles.image}
    />
  );
  // Without an address the picture can't be pressed. With one, the wrapper is announced as a link
  // under the picture's own label.
  if (!href) return picture;
  return (
    <Pressable accessibilityRole="link" accessibilityLabel={label} onPress={() => openLink(href)}>
      {picture}
    </Pressable>
  );
}
