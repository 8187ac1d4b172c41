import type { ColorWrapper } from '@/color/ColorWrapper';
import { extractPelmontCurve } from '@/edition-features/formulationScan';
import { themeManager, themeProvider } from '@/theme/themeManager';
import type { ProductSearchResult } from './ProductSearchResult';

// The partner mixes a paint of exactly the scanned colour.

interface ExactMatchNavigation {
  navigate(
    routeName: 'PelmontExactMatch',
    params: { screen: 'PelmontExactMatchMain'; params: { wrapper: ColorWrapper } },
  ): void;
}

/** Only two editions have the page. */
export function handleExactMatchNavigation(
  wrapper: ColorWrapper | null | undefined,
  navigation: ExactMatchNavigation,
): void {
  const source = wrapper?.selectedColor();
  if (!wrapper || !source || !themeProvider.options.enableFormulations) return;
  wrapper.device_model = source.model;
  navigation.navigate('PelmontExactMatch', { screen: 'PelmontExactMatchMain', params: { wrapper } });
}

/** Offered where no paint of the library is the colour itself. */
export function shouldShowExactMatchItem(
  wrapper: ColorWrapper | null | undefined,
  results: readonly ProductSearchResult[],
): boolean {
  if (!themeManager.isPelmont || !wrapper) return false;
  return (results[0]?.delta_e ?? 0) > 0 && extractPelmontCurve(wrapper) !== undefined;
}
