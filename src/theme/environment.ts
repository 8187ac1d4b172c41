import type { ComponentType } from 'react';
import type { ThemeViews } from './Theme';

/** What edition records take from the layers above. Start-up hands it in before the first screen. */
export interface ThemeEnvironment {
  /** `editionViews` */
  views: ThemeViews;
  TolvaneWelcomeScreen: ComponentType;
  shouldShowTolvaneWelcome(): Promise<boolean>;
  /** The names that the user chose; nothing while there is no choice. */
  getBrantixSelectedBrands(): Promise<string[] | undefined>;
  getColorZephorSelectedBrands(): Promise<string[] | undefined>;
}

let provided: ThemeEnvironment | undefined;

export const provideThemeEnvironment = (environment: ThemeEnvironment): void => {
  provided = environment;
};

export function themeEnvironment(): ThemeEnvironment {
  if (!provided) throw new Error('provideThemeEnvironment must run before the first screen.');
  return provided;
}
