import { useEffect, useState } from 'react';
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

type Outcome = { status: 'success'; page: HelpPage } | { status: 'error'; message: string };

async function loadPage(contentPath: string): Promise<HelpPage> {
  await clearHelpContentCache();
  const { before, after, indicators } = splitMarkdownAtLEDSection(await fetchHelpContent(contentPath));
  return { beforeLED: before, ledHeading: after, indicators };
}

/** Loads a help page, and again at `retry`. */
export function useHelpPage(contentPath: string) {
  const [attempt, setAttempt] = useState(0);
  const [latest, setLatest] = useState<{ of: string; outcome: Outcome }>();
  const request = `${attempt} ${contentPath}`;

  useEffect(() => {
    let isCurrent = true;
    const finish = (outcome: Outcome) => isCurrent && setLatest({ of: request, outcome });
    loadPage(contentPath).then(
      (page) => {
        finish({ status: 'success', page });
        if (isCurrent) void prefetchImages(page.indicators.map(({ url }) => getOptimizedImageUrl(url)));
      },
      (error) => finish({ status: 'error', message: error?.message || 'Failed to load content' }),
    );
    return () => {
      isCurrent = false;
    };
  }, [contentPath, request]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another page needs other pictures
  useEffect(() => clearPrefetchQueue, [contentPath]);

  const outcome = latest?.of === request ? latest.outcome : ({ status: 'loading' } as const);
  return { outcome, retry: () => setAttempt((before) => before + 1) };
}
