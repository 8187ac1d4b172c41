import type { ColorRole, NavigationColors } from '../ThemeColors';

export const role = (
  background: string,
  content: string,
  contentSubtle: string,
  contentImportant: string,
  border: string,
): ColorRole => ({ background, content, contentSubtle, contentImportant, border });

type TabColors = Omit<NavigationColors, keyof ColorRole>;

/** Each tab as the tint and the ground that it stands on. */
export const tabs = (
  [activeTintColor, activeBackgroundColor]: [string, string],
  [inactiveTintColor, inactiveBackgroundColor]: [string, string],
): TabColors => ({ activeTintColor, activeBackgroundColor, inactiveTintColor, inactiveBackgroundColor });
