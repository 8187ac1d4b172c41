import { settings } from '@/platform/settings';

interface ImageWishes {
  width?: number;
  quality?: number;
  format?: string;
  fit?: string;
}

/** Where a picture of the help pages can be had in the size that is shown. Others keep their address. */
export function getOptimizedImageUrl(
  url: string,
  { width = 280, quality = 85, format = 'auto', fit = 'scale-down' }: ImageWishes = {},
): string {
  try {
    if (!url.includes(new URL(settings.helpContentUrl).host)) return url;
    const resized = new URL(url);
    const wishes = `width=${width},quality=${quality},format=${format},fit=${fit}`;
    resized.pathname = `/cdn-cgi/image/${wishes}${resized.pathname.replace(/\/+$/, '')}`;
    return resized.href;
  } catch {
    return url;
  }
}
