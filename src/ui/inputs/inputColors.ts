import { contrastingHex } from '@/color/contrastingHex';
import { themeProvider } from '@/theme/themeManager';

/** A filled input has the ground of its border, on which most editions' text couldn't be read. */
export function inputColors(fill = false) {
  const { background, border, content, contentSubtle } = themeProvider.colors.primaryInput;
  if (!fill) return { background, content, contentSubtle };
  const readable = contrastingHex(border);
  return { background: border, content: readable, contentSubtle: `${readable}CC` };
}
