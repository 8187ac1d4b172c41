import { CommonActions } from '@react-navigation/native';
import { CurrentUser } from '@/account/CurrentUser';
import { findPackage, PAINT_AND_COATINGS_PACKAGE_ID, PELMONT_PACKAGE_ID } from '@/account/packageChoice';
import { Alerts } from '@/app/alerts/Alerts';
import type { ProductSubscription } from '@/app/state/ProductSubscription';
import { links } from '@/platform/links';
import { settings } from '@/platform/settings';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { showMainTab } from './actions/mainTab';
import { type AppLink, isAppLink, readAppLink } from './appLink';
import type { RouteName, RouteParams, RouteTarget } from './RouteParams';
import { Screen } from './Screen';
import { type Navigator, replacePages, topNavigator, whenPagesAllow, whenReady } from './topNavigator';

export type NavigationTarget = RouteTarget & { nav?: Navigator };

type User = typeof CurrentUser;

/** At their end the app can start anew, which closes whatever has been opened above them. */
const pagesBeforeStart = ['AuthCheckScreen', 'BrandSelectionScreen', 'DownloadProducts'];

/**
 * Whoever has just signed in is still asked something, and the app hasn't started for them. Guests may sign in later, and
 * for an account without a package it never starts.
 */
const isSigningIn = (pages: string[]): boolean =>
  pages.includes('LoginStack') && CurrentUser.isAuthed && !CurrentUser.isAnonymous;

const canKeepPages = (pages: string[]): boolean =>
  pages.length > 0 && !pages.some((name) => pagesBeforeStart.includes(name)) && !isSigningIn(pages);

/**
 * React Navigation leads to a page within another one only once for each object of parameters, and callers may keep
 * theirs.
 */
function copyParams(params: object): object {
  const inner = 'screen' in params && 'params' in params && params.params;
  return inner ? { ...params, params: copyParams(inner) } : { ...params };
}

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

  resetToAuthCheckScreen = (): void => this.resetNavTo('AuthCheckScreen');

  /** With the support form above the sign-in when asked for. */
  resetToLogin = (withContactSupport = false): void => {
    const support = withContactSupport ? [{ name: Screen.RootContactSupport }] : [];
    replacePages({ name: 'LoginStack' }, ...support);
  };

  resetNavTo = <Name extends RouteName>(routeName: Name, params?: RouteParams[Name]): void =>
    replacePages({ name: routeName, params });

  navigate = ({ routeName, params = {}, nav = topNavigator.current }: NavigationTarget): void =>
    whenReady(nav, (ready) => ready.dispatch(CommonActions.navigate(routeName, copyParams(params))));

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
  makePackageSelectionSkipDecision = (user: User): boolean => {
    const packages = user.sortedSubscriptions();
    const isOnlyOne = themeProvider.options.auth?.skipInitialPackageSelection && packages.length === 1;
    const required = themeManager.isPelmont ? findPackage(packages, PELMONT_PACKAGE_ID) : undefined;
    const chosen = required ?? (isOnlyOne ? packages[0] : undefined);
    if (!chosen) return false;
    void this.startWith(user, chosen);
    return true;
  };

  /** Where a signed-in user goes on. */
  proceedAfterAuth = async (user: User, isNewAccount = false): Promise<void> => {
    if (themeManager.isColorZephor) {
      if (isNewAccount) this.askSignedIn('PersonalizationSurvey');
      else this.resetToAuthCheckScreen();
    } else if (themeManager.isHorvane) {
      await this.startWith(user, findPackage(user.subscriptions, PAINT_AND_COATINGS_PACKAGE_ID));
    } else if (!this.makePackageSelectionSkipDecision(user)) {
      this.askSignedIn('SelectSubscription');
    }
  };

  /** A package that a full phone can't keep is active all the same. */
  private async startWith(user: User, chosen?: ProductSubscription) {
    if (chosen) await user.setActiveSubscription(chosen).catch(() => {});
    this.resetToAuthCheckScreen();
  }

  /** The page behind the question goes on when it is closed. All others show what belongs to the user before. */
  private askSignedIn(question: 'PersonalizationSurvey' | 'SelectSubscription') {
    const routes = [{ name: 'LoginWelcome' }, { name: question }];
    replacePages({ name: 'LoginStack', state: { index: 1, routes } });
  }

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
      (pages) => isInvited() && pages.includes('Main') && canKeepPages(pages),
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
