interface PageNavigation {
  isFocused(): boolean;
  canGoBack(): boolean;
  goBack(): void;
}

/** For whatever ends after a wait: by then the user may be on another page. */
export function goBackIfInFront(navigation: PageNavigation): void {
  if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
}
