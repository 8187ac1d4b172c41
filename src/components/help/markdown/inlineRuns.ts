import type { MarkedToken, Token, Tokens } from 'marked';

/** A picture may lead to a page. */
type Run = { text: MarkedToken[] } | { image: Tokens.Image; href?: string } | { video: Tokens.Link };

const videoScheme = 'youtube:';

export const videoIdOf = ({ href }: Tokens.Link): string => href.slice(videoScheme.length);

/** The text of a link's first part. */
export const linkText = ({ tokens: [first] }: Tokens.Link): string =>
  first && 'text' in first ? String(first.text) : '';

/** The parts of an emphasis or a link, each in a copy of it. */
const runsWithin = (token: Tokens.Strong | Tokens.Em | Tokens.Del | Tokens.Link): Run[] =>
  inlineRuns(token.tokens).map((run) => {
    if ('text' in run) return { text: [{ ...token, tokens: run.text }] };
    return 'image' in run && token.type === 'link' ? { ...run, href: token.href } : run;
  });

function runsOf(token: MarkedToken): Run[] {
  switch (token.type) {
    case 'image':
      return [{ image: token }];
    case 'link':
      return token.href.startsWith(videoScheme) ? [{ video: token }] : runsWithin(token);
    case 'strong':
    case 'em':
    case 'del':
      return runsWithin(token);
    default:
      return [{ text: [token] }];
  }
}

/** Pictures and videos stand between the lines of a text, not within them. */
export function inlineRuns(tokens: readonly Token[]): Run[] {
  const runs: Run[] = [];
  // Without extensions there are no others.
  for (const run of (tokens as MarkedToken[]).flatMap(runsOf)) {
    const last = runs.at(-1);
    if (!('text' in run)) runs.push(run);
    else if (last && 'text' in last) last.text.push(...run.text);
    else if (run.text.some(({ raw }) => raw.trim())) runs.push(run);
  }
  return runs;
}
