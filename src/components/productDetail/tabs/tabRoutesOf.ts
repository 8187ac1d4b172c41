/*
 * Decides which tabs a color gets and in what order, from the theme, the color, the user and
 * whether curves may be shown. tabRoutesOf puts the list together and asks coordinatingTab for at
 * most one tab of matching colors. Nothing is rendered here: the keys are what other components
 * use to find the content.
 */
import type { ColorWrapper } from '@/color/ColorWrapper';
import { isOrvikProduct } from '@/color/items/productLibrary';
import { strings } from '@/i18n/strings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import type { TabRoute } from './TabRoute';

/**
 * The values serve as keys in lists of tabs and in the table of contents, so each has to be
 * unique.
 */
export enum ProductDetailTabKey {
  ProductDetails = 'ProductDetails',
  Actions = 'Actions',
  Viz = 'Viz',
  Dudurur = 'Dudurur',
  CoordinatingColorsDefault = 'CoordinatingColorsDefault',
  CoordinatingColorsCombos = 'CoordinatingColorsCombos',
  CoordinatingColorsPelmont = 'CoordinatingColorsPelmont',
  CoordinatingColorsColorZephor = 'CoordinatingColorsColorZephor',
  CoordinatingColorsOrvik = 'CoordinatingColorsOrvik',
}

export interface ProductDetailTab extends TabRoute {
  key: ProductDetailTabKey;
  /** Scrolls by itself, not with the banner. */
  disableScrollView?: boolean;
}

interface TabConditions {
  standardWrapper?: ColorWrapper | null;
  sampleWrapper?: ColorWrapper | null;
  targetBatch: string | null;
  shouldShowCurves: boolean;
  hasInspirations: boolean;
  /** Else there is no package to search in, as for whoever opens a shared folder. */
  isAuthed: boolean;
}

/**
 * The order of the checks counts: the edition flags win over the style, which is read only when
 * none of them is set. Undefined means no such tab, as with the style 'orvik' and a product that
 * isn't Orvik's.
 */
function coordinatingTab(wrapper: ColorWrapper): ProductDetailTab | undefined {
  const { isPelmont, isColorZephor, isBrantix, coordinatingColorsTabStyle: style } = themeManager;
  const { products, pelmont, orvik } = strings;
  const key = ProductDetailTabKey;
  if (isPelmont) return { key: key.CoordinatingColorsPelmont, title: pelmont.coordinate };

  // Used in two places, but only the style 'orvik' adds disableScrollView; under the flags the
  // same tab scrolls with the banner.
  const combinations = { key: key.CoordinatingColorsOrvik, title: orvik.color_combinations };
  if (isColorZephor || isBrantix) {
    return isOrvikProduct(wrapper)
      ? combinations
      : { key: key.CoordinatingColorsColorZephor, title: pelmont.coordinate };
  }
  const title = products.coordinating_colors_tab;
  if (style === 'default') return { key: key.CoordinatingColorsDefault, title };
  if (style === 'combos') return { key: key.CoordinatingColorsCombos, title };
  return style === 'orvik' && isOrvikProduct(wrapper)
    ? { ...combinations, disableScrollView: true }
    : undefined;
}

/** What an edition offers of a color besides its details; no tabs at all where the details are the page. */
export function tabRoutesOf(conditions: TabConditions): ProductDetailTab[] {
  const { standardWrapper, sampleWrapper, targetBatch, shouldShowCurves, hasInspirations, isAuthed } =
    conditions;
  // Both conditions are needed: where curves may be shown, the basic style has tabs too, even for
  // a color without a curve.
  if (themeProvider.options.productDetails?.style === 'basic' && !shouldShowCurves) return [];

  const { products, common, page_titles } = strings;
  const { isColorZephor } = themeManager;
  // One curve is enough, so a plain standard with a measured sample gets the tab.
  // ProductVisualizations then decides which charts it can draw.
  const hasCurve = [standardWrapper, sampleWrapper].some((wrapper) =>
    wrapper?.selectedColor()?.spectrum({ batch: targetBatch }),
  );
  // Can be false, null or undefined; the check below turns each of them into no tab.
  const coordinating = isAuthed && standardWrapper && coordinatingTab(standardWrapper);
  // The order here is the order in the bar. An Orvik product in the ColorZephor edition, with
  // curves off and inspirations on, gives Actions, CoordinatingColorsOrvik, Dudurur.
  return [
    isColorZephor
      ? { key: ProductDetailTabKey.Actions, title: common.actions_header }
      : { key: ProductDetailTabKey.ProductDetails, title: products.details_section_header },
    ...(hasCurve && shouldShowCurves
      ? [{ key: ProductDetailTabKey.Viz, title: products.vizualizations_header }]
      : []),
    ...(coordinating ? [coordinating] : []),
    ...(isColorZephor && hasInspirations
      ? [{ key: ProductDetailTabKey.Dudurur, title: page_titles.inspirations }]
      : []),
  ];
}
