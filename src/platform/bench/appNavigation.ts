/** What the bench needs of the app's navigation. */
export interface AppNavigation {
  open(route: string, params?: object): void;
  /** Names of the pages that can be opened. */
  routes(): string[];
}

let provided: AppNavigation | undefined;

/** Start-up hands in the navigation. */
export const provideNavigation = (navigation: AppNavigation): void => {
  provided = navigation;
};

export function appNavigation(): AppNavigation {
  if (!provided) throw new Error('The app has no navigation yet');
  return provided;
}
