import type { ProductSubscription } from '@/app/state/ProductSubscription';

/** Tells apart packages that do not come with the platform. */
export function packageSubtitle(item: ProductSubscription): string | undefined {
  if (item.is_platform_default) return undefined;
  const tags = item.tags?.join(',');
  return tags && tags !== 'Other' ? tags : item.brand_name;
}
