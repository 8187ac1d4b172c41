import { runsInBrowser } from '@/platform/browser/runsInBrowser';
import { FittedText } from '@/ui/text/FittedText';
import { Text } from '@/ui/text/Text';
import type { TextProps } from '@/ui/text/themedText';

interface TitleTextProps extends Pick<TextProps, 'color' | 'textAlign' | 'numberOfLines'> {
  textSize: number;
  children: string;
}

const leastSize = 12;

/** The words of a header. They shrink before they take a second line that may begin within a word. */
export const TitleText = (props: TitleTextProps) =>
  runsInBrowser || !props.children.includes(' ') ? (
    <FittedText
      role="heading"
      balance={false}
      maxLines={1}
      minFontSize={leastSize}
      style={{ color: props.color, fontSize: props.textSize, fontWeight: 'bold' }}
    >
      {props.children}
    </FittedText>
  ) : (
    <Text role="heading" bold {...props} />
  );
