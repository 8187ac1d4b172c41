/*
 * Defines an invisible path and sets a text along it, centered by anchoring its middle at half the
 * length.
 */
import { Defs, Path, TextPath, type TextProps } from 'react-native-svg';
import { themeProvider } from '@/theme/themeManager';
import { SvgText } from '@/ui/text/SvgText';
import { useDrawingId } from '@/ui/useDrawingId';

interface ArcTextProps extends Omit<TextProps, 'path'> {
  path: string;
  children: string;
}

/** A text in the middle of a curve. */
export function ArcText({ path, children, ...props }: ArcTextProps) {
  // Links the text to its own path; with a shared id, several arcs in one drawing could end up on
  // the same curve.
  const id = useDrawingId();
  return (
    <>
      <Defs>
        <Path id={id} d={path} />
      </Defs>
      <SvgText fill={themeProvider.colors.card.content} textAnchor="middle" {...props}>
        <TextPath href={`#${id}`} startOffset="50%">
          {children}
        </TextPath>
      </SvgText>
    </>
  );
}
