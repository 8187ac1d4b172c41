import { RequestFailure } from '@/account/httpClient/RequestFailure';
import { fetch } from '@/platform/fetch';
import { locale } from '@/platform/locale';
import { settings } from '@/platform/settings';
import { getCachedContent, setCachedContent } from './helpContentCache';

/** "fr" on a phone set to "fr_CA". */
function getDeviceLanguage(): string {
  try {
    return locale.identifier().split(/[_-]/)[0].toLowerCase() || 'en';
  } catch {
    return 'en';
  }
}

/** Help is public: the service needs to know neither app nor account. */
async function fetchAndCache(contentPath: string, language: string, cacheKey: string): Promise<string> {
  const answer = await fetch(`${settings.helpContentUrl}${contentPath}?lang=${language}`, {
    headers: { Accept: 'text/markdown', 'Cache-Control': 'no-cache' },
  });
  if (!answer.ok) {
    const cause = new RequestFailure(answer.status);
    throw new Error(`Failed to fetch content: ${answer.status} ${answer.statusText}`, { cause });
  }
  const content = await answer.text();
  await setCachedContent(cacheKey, content);
  return content;
}

/** The Markdown of a help page, by default in the phone's language. */
export async function fetchHelpContent(
  contentPath: string,
  language?: string,
  forceRefresh = false,
): Promise<string> {
  const shownLanguage = language || getDeviceLanguage();
  const cacheKey = `${contentPath}_${shownLanguage}`;
  const cached = forceRefresh ? undefined : await getCachedContent(cacheKey);
  const fetched = fetchAndCache(contentPath, shownLanguage, cacheKey);
  if (cached === undefined) return fetched;
  fetched.catch(() => {});
  return cached;
}
