/*
 * Describes the main tabs as data: route name, title, icon and screen. The tab navigator makes its
 * screens from this list, and the navigation for the bench searches the same list for nested
 * pages. The list is built anew at each call, so titles and order follow the strings and theme of
 * that moment.
 */
import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { ColorMatchStack } from '@/components/match/routes';
import { PalettesStack } from '@/components/palettes/routes';
import { strings } from '@/i18n/strings';
import type { StackOf } from '@/navigation/RouteParams';
import { Icons, Misc } from '@/res/Images';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { CompareStackNavigator } from './CompareStackNavigator';

/** Each tab is a stack, which can be opened on one of its pages. */
export interface MainTabParams {
  compare: StackOf<'QuickCompare' | 'Compare' | 'Inspect' | 'QualityControl'>;
  color_match: StackOf<'Match'>;
  saved_colors: StackOf<'Palettes'>;
}

export interface MainTab {
  /**
   * Also the route name. It must not contain "-", because the counting of presses cuts the route
   * key at the first one.
   */
  id: keyof MainTabParams;
  title: string;
  icon: ImageSourcePropType;
  screen: ComponentType;
}

/** From left to right. */
export function mainTabs(): MainTab[] {
  const isModern = themeProvider.options.comparePage?.style === 'modern_v3';
  const { page_titles } = strings;
  const compare: MainTab = {
    id: 'compare',
    title: page_titles.compare,
    icon: Misc.compareIcon,
    screen: CompareStackNavigator,
  };
  const colorMatch: MainTab = {
    id: 'color_match',
    title: page_titles.color_match,
    icon: Misc.colorMatchIcon,
    screen: ColorMatchStack,
  };
  const savedColors: MainTab = {
    id: 'saved_colors',
    title: page_titles.saved_colors,
    icon: Icons.savedColors,
    screen: PalettesStack,
  };
  // Changes only the positions: the navigator names color_match as its initial route in either
  // case.
  return isModern && themeManager.isPelmont
    ? [colorMatch, compare, savedColors]
    : [compare, colorMatch, savedColors];
}
