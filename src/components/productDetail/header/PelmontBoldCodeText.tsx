/*
 * Splits a code at its first bullet and sets the part before it in bold and the rest in normal
 * weight, within one text.
 */
import type { TextStyle } from 'react-native';
import { Text } from '@/ui/text/Text';

interface PelmontBoldCodeTextProps {
  code?: string;
  color?: string;
  fontSize?: number;
  style?: TextStyle;
}

const bullet = '•';

/** A product code whose first part stands out: "**1234** • Interior". */
export function PelmontBoldCodeText({ code, color, fontSize, style }: PelmontBoldCodeTextProps) {
  if (!code) return null;
  // Joining keeps later bullets: "12 • A • B" gives "12" and "A • B".
  const [first = '', ...others] = code.split(bullet);
  const rest = others.join(bullet).trim();
  return (
    <Text bold color={color} textSize={fontSize} style={style}>
      {others.length > 0 ? first.trim() : code}
      {rest && (
        <Text fontWeight="normal" color={color} textSize={fontSize}>
          {` ${bullet} ${rest}`}
        </Text>
      )}
    </Text>
  );
}
