import { useDevFeatures } from '@/app/hooks/storeHooks';
import { useCurrentUser } from '@/app/hooks/useCurrentUser';
import { useProductSubscription } from '@/app/hooks/useProductSubscription';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { isPaintBrowseEnabled } from './isPaintBrowseEnabled';

/** Whether the user browses paints by family as long as no colour and no text is searched for. */
export function usePaintBrowse(
  search: { hasColorSearch?: boolean; textSearch?: string | null } = {},
): boolean {
  const { email, developerOptionsEnabled } = useCurrentUser();
  const { colorFamilyBrowsing } = useDevFeatures();
  return isPaintBrowseEnabled({
    enabled: themeProvider.options.enablePaintBrowseGroups,
    isColorZephor: themeManager.isColorZephor,
    email,
    developerOptionsEnabled,
    colorFamilyBrowsingEnabled: colorFamilyBrowsing,
    packageId: useProductSubscription()?.package_id,
    ...search,
  });
}
