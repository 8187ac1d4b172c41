import { CommonActions } from '@react-navigation/native';
import { CurrentUser } from '@/account/CurrentUser';
import { findPackage, PAINT_AND_COATINGS_PACKAGE_ID, PELMONT_PACKAGE_ID } from '@/account/packageChoice';
import { Alerts } from '@/app/alerts/Alerts';
import { links } from '@/platform/links';
import { settings } from '@/platform/settings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { showMainTab } from './actions/mainTab';
import { type AppLink, isAppLink, readAppLink } from './appLink';
import type { RouteName, RouteParams, RouteTarget } from './RouteParams';
import { signedOutNavigationState } from './signedOutNavigationState';
import { type Navigator, topNavigator, whenPagesAllow, whenReady } from './topNavigator';

export type NavigationTarget = RouteTarget & { nav?: Navigator };

type User = typeof CurrentUser;

/** At their end the app can start anew, which closes whatever has been opened above them. */
const pagesBeforeStart = ['AuthCheckScreen', 'BrandSelectionScreen', 'DownloadProducts'];

const canKeepPages = (pages: string[]): boolean =>
  pages.length > 0 && !pages.some((name) => pagesBeforeStart.includes(name));

/** Steps up, what browsers drop and so make one of, and questions that a page may answer with a stranger's words. */
const leadsElsewhere = /\.\.|%2e|[?#\p{Cc}]/iu;

/** Shared colours bring addresses of strangers, whose pages could pass for the app's own inside it. */
const isOwnAddress = (address: string): boolean =>
  settings.ownPages.some((pages) => address.startsWith(pages)) && !leadsElsewhere.test(address);

/** Navigation for code that is no screen: services, dialogs, sign-in and links. */
class NavigationService {
  private hasHandledInitialURL = false;
  private latestLink?: AppLink;

  setTopLevelNavigator = (navigator?: Navigator | null): void => {
    if (navigator) topNavigator.current = navigator;
  };

  getTopLevelNavigator = (): Navigator | undefined => topNavigator.current;

  resetToAuthCheckScreen = (navigator?: Navigator): void =>
    this.resetNavTo('AuthCheckScreen', undefined, navigator);

  resetToLogin = (withContactSupport = false): void =>
    whenReady(topNavigator.current, (navigator) =>
      navigator.dispatch(CommonActions.reset(signedOutNavigationState(withContactSupport))),
    );

  /** Leaves only the page in front, since those below show what belongs to the user before. */
  forgetPagesBelow = (): void =>
    whenReady(topNavigator.current, (navigator) => {
      const stack = navigator.getRootState?.()?.routes[0]?.state;
      if (stack?.stale !== false || stack.routes.length === 1) return;
      const onlyFront = { ...stack, index: 0, routes: stack.routes.slice(-1) };
      navigator.dispatch({ ...CommonActions.reset(onlyFront), target: stack.key });
    });

  /** Replaces the routes of the nearest navigator that knows this one. */
  resetNavTo = <Name extends RouteName>(
    routeName: Name,
    params?: RouteParams[Name],
    navigator: Navigator | undefined = topNavigator.current,
  ): void => {
    if (routeName === 'LoginStack' && navigator === topNavigator.current) {
      this.resetToLogin();
      return;
    }
    whenReady(navigator, (ready) =>
      ready.dispatch(CommonActions.reset({ index: 0, routes: [{ name: routeName, params: params ?? {} }] })),
    );
  };

  navigate = ({ routeName, params = {}, nav = topNavigator.current }: NavigationTarget): void =>
    whenReady(nav, (ready) => ready.dispatch(CommonActions.navigate(routeName, params)));

  /** Answers whether there was a screen to go back to. */
  goBack = (): boolean => {
    if (!topNavigator.current?.isReady?.() || !topNavigator.current.canGoBack?.()) return false;
    topNavigator.current.dispatch(CommonActions.goBack());
    return true;
  };

  /** Answers whether somebody took the address. */
  openURL = async (resource?: string | null): Promise<boolean> => {
    if (!resource) return false;
    if (resource.endsWith('.pdf') && isOwnAddress(resource)) {
      this.navigate({ routeName: 'PDF', params: { resource, resourceType: 'url' } });
      return true;
    }
    return this.openOutside(resource);
  };

  /** Several screens ask for it; the first one gets it. */
  handleInitialAppLinkURL = async (): Promise<void> => {
    const url = await links.launchUrl();
    if (!url || this.hasHandledInitialURL) return;
    this.hasHandledInitialURL = true;
    void this.handleAppLinkURL(url);
  };

  handleAppLinkURL = async (url: string): Promise<void> => {
    if (!isAppLink(url)) {
      await this.openOutside(url);
      return;
    }
    const link = readAppLink(url);
    if (link.kind === 'none') return;
    this.latestLink = link;
    this.whenPagesAllowLink(link, canKeepPages, () => this.openAppLink(link));
  };

  /** Whether the user needs no choice of a package and goes on. */
  makePackageSelectionSkipDecision = (user: User, navigator?: Navigator): boolean => {
    const packages = user.sortedSubscriptions();
    const isOnlyOne = themeProvider.options.auth?.skipInitialPackageSelection && packages.length === 1;
    const required = themeManager.isPelmont ? findPackage(packages, PELMONT_PACKAGE_ID) : undefined;
    const chosen = required ?? (isOnlyOne ? packages[0] : undefined);
    if (!chosen) return false;
    user.setActiveSubscription(chosen).then(
      () => this.resetToAuthCheckScreen(navigator),
      // The user stays where the package can be chosen again.
      () => {},
    );
    return true;
  };

  /** Where a signed-in user goes on. */
  proceedAfterAuth = async (
    user: User,
    navigator: Navigator | undefined = topNavigator.current,
  ): Promise<void> => {
    if (themeManager.isColorZephor) {
      this.resetNavTo('AuthCheckScreen');
      return;
    }
    if (themeManager.isHorvane) {
      const paints = findPackage(user.subscriptions, PAINT_AND_COATINGS_PACKAGE_ID);
      if (paints) await user.setActiveSubscription(paints).catch(() => {});
      this.resetToAuthCheckScreen(navigator);
      return;
    }
    if (!this.makePackageSelectionSkipDecision(user, navigator)) {
      this.navigate({ routeName: 'SelectSubscription', nav: navigator });
    }
  };

  /** Of several links that wait only the last one is followed. */
  private whenPagesAllowLink(link: AppLink, isAllowed: (pages: string[]) => boolean, follow: () => void) {
    whenPagesAllow(isAllowed, () => {
      if (link === this.latestLink) follow();
    });
  }

  private openAppLink(link: AppLink) {
    switch (link.kind) {
      case 'sharedFolder':
        this.navigate({
          routeName: 'SharedPalettePreview',
          params: { screen: 'SharedPreview', params: { paletteID: link.id } },
        });
        break;
      case 'sharedItem':
        this.navigate({
          routeName: 'SharedItemPreview',
          params: { screen: 'SharedPreview', params: { itemID: link.id } },
        });
        break;
      case 'job':
        this.openJob(link);
    }
  }

  /** Waits until whoever was invited is signed in. */
  private openJob(link: AppLink & { kind: 'job' }) {
    const { id, invitee } = link;
    const isInvited = () => CurrentUser.email?.toLowerCase() === invitee.toLowerCase();
    if (CurrentUser.hasSession() && !isInvited()) Alerts.JobShareWithNotCurrentUserDialog(invitee).show();
    this.whenPagesAllowLink(
      link,
      (pages) => isInvited() && pages.includes('Main'),
      () => this.showJob(id),
    );
  }

  private async openOutside(url: string): Promise<boolean> {
    try {
      if (!url.startsWith('http') && !(await links.canOpen(url))) return false;
      await links.open(url);
      return true;
    } catch {
      return false;
    }
  }

  private showJob(jobUUID: string | undefined) {
    const jobs = { screen: 'Jobs', params: { redirect: 'PublishedJobDetail', jobUUID } };
    showMainTab('compare', { screen: 'QualityControl', params: jobs });
  }
}

export const navigationService = new NavigationService();
export default navigationService;
