/** A state of an instrument's light, and what it means. */
export interface LEDIndicator {
  url: string;
  title: string;
  description: string;
}

interface SplitPage {
  before: string;
  /** The heading of the section; empty when the page has none. */
  after: string;
  indicators: LEDIndicator[];
}

const heading = /## (?:LED Indicators|Indicateurs LED|Indicadores LED)\n/i;
const card = /!\[[^\]]*\]\(([^)]+)\)\n\n\*\*([^*]+)\*\*\n([^\n]+)/g;

/** The lights of an instrument end its page: what else stands after their heading is left out. */
export function splitMarkdownAtLEDSection(markdown: string): SplitPage {
  const match = heading.exec(markdown);
  const section = match ? markdown.slice(match.index) : '';
  const indicators = [...section.matchAll(card)].map(([, url, title, description]) => ({
    url,
    title,
    description,
  }));
  if (!match || indicators.length === 0) return { before: markdown, after: '', indicators: [] };
  return { before: markdown.slice(0, match.index), after: match[0], indicators };
}
