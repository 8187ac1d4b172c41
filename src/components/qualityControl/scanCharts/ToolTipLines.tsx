/*
 * Stacks a label over a bold value in a fragment, so the parent supplies the box around them. Each
 * line height is 1.1 times its own text size, so a larger valueSize also gets a taller line.
 */
import { brantixColorDefs } from '@/theme/brantixColorDefs';
import { textSizes } from '@/theme/textSizes';
import { Text } from '@/ui/text/Text';

interface ToolTipLinesProps {
  label: string;
  value: string;
  valueSize?: number;
}

const { almostWhite, white } = brantixColorDefs;

/** What is touched, and its value. */
export const ToolTipLines = ({ label, value, valueSize = textSizes.large }: ToolTipLinesProps) => (
  <>
    <Text color={almostWhite} textSize={textSizes.medium} style={{ lineHeight: 1.1 * textSizes.medium }}>
      {label}
    </Text>
    <Text bold textSize={valueSize} color={white} style={{ lineHeight: 1.1 * valueSize }}>
      {value}
    </Text>
  </>
);
