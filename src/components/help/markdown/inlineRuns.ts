import type { MarkedToken, Token, Tokens } from 'marked';

type Run = { text: MarkedToken[] } | { image: Tokens.Image } | { video: Tokens.Link };

const videoScheme = 'youtube:';

export const videoIdOf = ({ href }: Tokens.Link): string => href.slice(videoScheme.length);

/** The text of a link's first part. */
export const linkText = ({ tokens: [first] }: Tokens.Link): string =>
  first && 'text' in first ? String(first.text) : '';

/** Pictures and videos stand between the lines of a text, not within them. */
export function inlineRuns(tokens: readonly Token[]): Run[] {
  const runs: Run[] = [];
  // Without extensions there are no others.
  for (const token of tokens as MarkedToken[]) {
    const last = runs.at(-1);
    if (token.type === 'image') runs.push({ image: token });
    else if (token.type === 'link' && token.href.startsWith(videoScheme)) runs.push({ video: token });
    else if (last && 'text' in last) last.text.push(token);
    else if (token.raw.trim()) runs.push({ text: [token] });
  }
  return runs;
}
