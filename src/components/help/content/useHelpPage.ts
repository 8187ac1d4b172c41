/*
 * Loads a help page in a fixed order: stored pages are cleared, the Markdown is fetched and then
 * split into text and light cards. The cards' pictures are prefetched in the resized form. When
 * the path changes or the screen goes away, the effect's cleanup empties the queue of waiting
 * pictures.
 */
import { useEffect } from 'react';
import { useOutcome } from '@/search/hooks/useOutcome';
import { fetchHelpContent } from './fetchHelpContent';
import { getOptimizedImageUrl } from './getOptimizedImageUrl';
import { clearHelpContentCache } from './helpContentCache';
import { clearPrefetchQueue, prefetchImages } from './imagePrefetch';
import { type LEDIndicator, splitMarkdownAtLEDSection } from './splitMarkdownAtLEDSection';

interface HelpPage {
  beforeLED: string;
  ledHeading: string;
  indicators: LEDIndicator[];
}

async function loadPage(contentPath: string): Promise<HelpPage> {
  // Must come before the fetch, which would otherwise return a stored page dated in the future.
  await clearHelpContentCache();
  const { before, after, indicators } = splitMarkdownAtLEDSection(await fetchHelpContent(contentPath));
  return { beforeLED: before, ledHeading: after, indicators };
}

/** Loads a help page, and again at `retry`. */
export function useHelpPage(contentPath: string) {
  const { outcome, retry } = useOutcome(contentPath, async (isAsked) => {
    const page = await loadPage(contentPath);
    // Not awaited, so the page doesn't wait for its pictures.
    if (isAsked()) void prefetchImages(page.indicators.map(({ url }) => getOptimizedImageUrl(url)));
    return page;
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another page needs other pictures
  useEffect(() => clearPrefetchQueue, [contentPath]);

  return { outcome, retry };
}
