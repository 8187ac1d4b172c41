/*
 * Holds the signed-in account in one shared object: session, profile, packages and rights, with
 * the questions that the app asks about them. Answers of the account service enter through
 * `updateProfile`, which takes over rights, packages, profile and session, then passes the result
 * to the store and to the phone's storage. A change of package goes through
 * `setActiveSubscription`, which also tells the tracker and the measurement mode. `clearAuth`
 * empties the account and begins a new session, so work that took `currentSession()` earlier must
 * ask `isCurrent()` after waiting, before it writes here.
 */
import { forgetBrantixSelectedBrands } from '@/app/settings/selectedBrands';
import type { PackageFeature, ProductSubscription } from '@/app/state/ProductSubscription';
import { storeActions } from '@/app/state/storeActions';
import { appTracker } from '@/app/tracking/appTracker';
import { clearOneSignalUser } from '@/app/tracking/pushRegistration';
import { toText } from '@/lib/json';
import { host } from '@/platform/host';
import { keyValue } from '@/platform/keyValue';
import { settings } from '@/platform/settings';
import { isMirvo } from '@/theme/identity';
import { themeProvider } from '@/theme/themeManager';
import { config } from './config';
import { beginSession, currentSession } from './currentSession';
import {
  computeDeveloperOptionsDefault,
  computeHasDeveloperAccess,
  isListedDeveloper,
} from './developerAccess';
import { accountEnvironment } from './environment';
import { fetchHelper } from './httpClient/fetchHelper';
import { type Platform, type Profile, type ProfileAnswer, type Session, toPlatform } from './ProfileAnswer';
import { bestPackageFor, findPackage, offeredPackages, replacementPackage } from './packageChoice';
import { buildSubscriptionsWithPublishedURLS, buildSubscriptionWithPublishedURLS } from './publishedUrls';
import { storedUser } from './storedUser';
import { setProductSubscription, updateStoreUser } from './storeProjection';
import { resetTolvaneWelcomeIfPelmont } from './tolvaneWelcome';

/**
 * The id alone isn't enough: 7:765:1 and 7:1773:1 are the same subscription with another package,
 * which has to count as a change.
 */
const identityOf = ({ id, package_id, brand_id }: ProductSubscription) => `${id}:${package_id}:${brand_id}`;

const isAnonymousEmail = (email = ''): boolean =>
  email.startsWith('kwuser') && settings.anonymousDomains.some((domain) => email.endsWith(`@${domain}`));

/** The account that the app is signed in with. Its records are replaced, never edited. */
class User {
  platform?: Platform;
  session?: Session;
  user?: Profile;
  /**
   * Can be a copy of its entry in `subscriptions`, see `updateSubscriptions`, so compare the two
   * by id and not by reference.
   */
  active_subscription?: ProductSubscription;
  /** The package that was active before the latest choice. */
  previous_subscription?: ProductSubscription;
  subscriptions: ProductSubscription[] = [];
  hasCompletedGettingStarted = false;
  lastSeenUpdateAppUpdatedNotice = 0;
  user_features: PackageFeature[] = [];
  /**
   * Gives nothing by itself: `is_developer` asks for developer access as well.
   */
  developerOptionsEnabled = true;
  /**
   * The package last reported to the tracker. It is kept apart from `active_subscription`, which
   * `updateSubscriptions` sets before `setActiveSubscription` can compare.
   */
  private _lastSubscriptionHash?: string;

  get email(): string | undefined {
    return this.user?.email;
  }

  get session_token(): string | undefined {
    return this.session?.token;
  }

  get fetchHelper() {
    return fetchHelper(this);
  }

  get isSystemAdmin(): boolean {
    return this.user?.is_system_admin === true;
  }

  get isInDeveloperList(): boolean {
    return isListedDeveloper(this.email);
  }

  get hasDeveloperAccess(): boolean {
    return computeHasDeveloperAccess(this.email, this.isSystemAdmin);
  }

  get developerOptionsDefaultEnabled(): boolean {
    return computeDeveloperOptionsDefault(this.email);
  }

  get is_developer(): boolean {
    return this.hasDeveloperAccess && this.developerOptionsEnabled;
  }

  /**
   * A token isn't enough: an account without an active package has a session, but doesn't count as
   * signed in here.
   */
  get isAuthed(): boolean {
    return this.hasSession() && this.hasSubscription();
  }

  get isUsingAnonymousEmail(): boolean {
    return isAnonymousEmail(this.email);
  }

  /**
   * Where the theme gives anonymous users full access, this is false even for an address that
   * `isUsingAnonymousEmail` recognises.
   */
  get isAnonymous(): boolean {
    return !themeProvider.options.auth?.allowAnonymousUsersFullAccess && this.isUsingAnonymousEmail;
  }

  get hasLibraryManagerAccess(): boolean {
    return ['subscriber', 'library', 'full'].includes(this.user?.quillet_cloud_access ?? '');
  }

  get hasInspirations(): boolean {
    return this.active_subscription?.has_inspirations === true && !this.isAnonymous;
  }

  /** Batches whose values the package wants; nothing when it takes all. */
  get batchesFilterForColorReading(): string[] | undefined {
    // The option is one text: "A1, B2" becomes ["A1", "B2"]. Without the feature or its option the
    // result is undefined, which means no filter.
    const feature = this.findFeature('com.quillet.actions.FILTER_SCAN_BY_BATCHES');
    return toText(feature?.options?.batches)
      ?.split(',')
      .map((batch) => batch.trim());
  }

  get isCalibrationTester(): boolean {
    return host.os === 'ios' && this.has('com.quillet.calibration.tester');
  }

  get hasChromaCheckerAccess(): boolean {
    return this.has('has_chroma_checker_access');
  }

  get canExportDiagnostics(): boolean {
    return this.is_developer || this.has('com.quillet.actions.EXPORT_DIAGNOSTICS');
  }

  get showColorDifference(): boolean {
    return this.has('override_stars');
  }

  /** Device types that the user may connect. */
  get allowableHardware(): string[] {
    // What the feature allows comes on top of the theme's own list and can't shorten it. An option
    // that isn't a list is ignored, and a type named in both appears twice.
    const extra = this.findFeature('allowable_hardware')?.options?.allowed_hardware;
    return [...(Array.isArray(extra) ? extra.map(String) : []), ...themeProvider.options.allowedHardware];
  }

  canCompareColorZephorProducts(): boolean {
    return this.has('compare_color_zephor_products');
  }

  canGenerateFormulaCodes(): boolean {
    return this.has('can_generate_formula_codes');
  }

  hasOrvikNotationAccess(): boolean {
    return themeProvider.options.orvikNavigator?.enabled === true && this.has('show_orvik_notation');
  }

  hasTrismereFeatureAccess(): boolean {
    return this.has('com.quillet.actions.TRISMERE_GRAPH');
  }

  /** A right of the account, else of the active package. */
  findFeature(key: string): PackageFeature | undefined {
    // The lists have different keys: rights of the account are found by `id`, those of the package
    // by `name`. A right of the account hides the package's right of the same key, its options
    // included.
    return (
      this.user_features.find(({ id }) => id === key) ??
      this.active_subscription?.features?.find(({ name }) => name === key)
    );
  }

  /**
   * Stricter than `has`: a right without options counts as inactive. A missing or null
   * `expires_at` means no end, while a date that can't be read gives NaN, which is never greater
   * than now, and so counts as expired.
   */
  hasUserFeatureAndisActive(key: string): boolean {
    const options = this.findFeature(key)?.options;
    if (!options) return false;
    const { expires_at } = options;
    return expires_at === undefined || expires_at === null || Date.parse(String(expires_at)) > Date.now();
  }

  hasSession(): boolean {
    return this.session_token !== undefined;
  }

  hasSubscription(): boolean {
    return this.active_subscription !== undefined;
  }

  sortedSubscriptions(): ProductSubscription[] {
    return offeredPackages(this.subscriptions);
  }

  bestAvailableSubForTargetSub(target?: ProductSubscription): ProductSubscription | undefined {
    return bestPackageFor(target, this.subscriptions);
  }

  /**
   * The target is only a wish: `bestPackageFor` picks from the account's own packages. If it finds
   * none, the active package stays and nothing is reported or saved.
   */
  async setActiveSubscription(target?: ProductSubscription): Promise<this> {
    const previous = this.active_subscription;
    this.previous_subscription = previous;
    const chosen = this.bestAvailableSubForTargetSub(target);
    if (!chosen) return this;

    const identity = identityOf(chosen);
    // Set before the first `await`, so that a caller who doesn't wait, as in
    // `updateSubscriptions`, finds the package active at once.
    this.active_subscription = chosen;
    // Only a real change drops the stored filters of the package now chosen, not the first choice
    // or the same one again. For id 42 both spellings go: 42-color_match_filterSet and
    // 42-color_match_filterset.
    if (previous && identityOf(previous) !== identity) {
      const filterSets = ['filterSet', 'filterset'].map((name) => `${chosen.id}-color_match_${name}`);
      await keyValue.removeMany(filterSets);
    }
    // Choosing the same package repeatedly is reported once.
    if (this._lastSubscriptionHash !== identity) {
      this._lastSubscriptionHash = identity;
      appTracker.subscriptionChanged(chosen);
    }
    setProductSubscription(chosen);
    await this.save();
    // The package is active all the same.
    await accountEnvironment()
      .ensureMeasurementModeForPackageBatch(this.batchesFilterForColorReading)
      .catch((error) => appTracker.captureException(error));
    return this;
  }

  /**
   * Works as a toggle while both packages can be chosen: with A active and B before it, the first
   * call activates B and remembers A, the second goes back to A.
   */
  async activateLastSubscription(): Promise<this> {
    return this.previous_subscription ? this.setActiveSubscription(this.previous_subscription) : this;
  }

  async addSubscription(subscription: ProductSubscription): Promise<this> {
    // An id that is already there changes nothing, even if the rest of the package differs.
    if (this.subscriptions.some(({ id }) => id === subscription.id)) return this;
    this.subscriptions = [...this.subscriptions, subscription];
    appTracker.newSubAdded(subscription);
    const { user, user_features, subscriptions } = this;
    if (!user) return this;
    // Must be handed on beside the profile, because `updateProfile` sets the right to "none" when
    // the answer lacks it.
    const { quillet_cloud_access } = user;
    return this.updateProfile({ user, user_features, subscriptions, quillet_cloud_access });
  }

  async updateProfile(answer: ProfileAnswer): Promise<this> {
    // Taken before the wait below. Asked for afterwards, it would be the session of whoever is
    // signed in by then, and the check would always pass.
    const session = currentSession();
    if (answer.user_features) this.user_features = answer.user_features;
    if (answer.subscriptions) await this.updateSubscriptions(answer.subscriptions);
    // Signed out meanwhile: the rest of the answer belongs to nobody here any more.
    if (!session.isCurrent()) return this;
    if (answer.user) {
      // The right comes beside the profile in the answer and is moved into it. It replaces a value
      // that the profile itself brings: without the outer key the result is "none".
      this.user = { ...answer.user, quillet_cloud_access: answer.quillet_cloud_access ?? 'none' };
    }
    if (answer.session) this.session = answer.session;
    this.project();
    return this.save();
  }

  /** Package 1773 has replaced package 765. Whoever has chosen another one keeps it. */
  async setActiveSubscriptionForMirvoUser(): Promise<this> {
    const successor = findPackage(this.subscriptions, 1773);
    if (!successor) return this;
    this.subscriptions = this.subscriptions.filter(({ package_id }) => package_id !== 765);
    // Looked up after package 765 has been taken out, so a user who had it active no longer has a
    // choice and moves to 1773. A user with any other package of the list active stays there.
    const hasChoice = this.subscriptions.some(({ id }) => id === this.active_subscription?.id);
    return hasChoice ? this : this.setActiveSubscription(successor);
  }

  async fetchPlatform(): Promise<Platform | undefined> {
    return toPlatform(await this.fetchHelper.request('GET', config.server.platform));
  }

  /** Only analytics wants the platform, so nobody waits for it. Without an answer the next start asks again. */
  refreshPlatform(): void {
    // Fixed before the request goes out, so that an answer arriving after a sign-out isn't stored
    // with the next account.
    const session = currentSession();
    const store = async (platform?: Platform) => {
      if (session.isCurrent()) await this.storePlatform(platform);
    };
    this.fetchPlatform().then(store, () => {});
  }

  async storePlatform(platform?: Platform): Promise<this> {
    this.platform = platform;
    return this.save();
  }

  /** Never fails: who is signed in stays so on a full phone, and the service still has what couldn't be written. */
  async save(): Promise<this> {
    // The token is split off and handed over separately, so it doesn't get into the record.
    // Getters and methods belong to the prototype, so the spread leaves them out too.
    const { session, ...record } = this;
    await storedUser.write(record, session?.token).catch((error) => appTracker.captureException(error));
    return this;
  }

  /**
   * The end of an account on this phone, whatever has ended it. Here is decided what goes with it, so that the next
   * user finds nothing of it.
   */
  async clearAuth(): Promise<this> {
    const { unsubscribeRealtimeTopics, closeDatabase, forgetSavedInstrument } = accountEnvironment();
    // First of all, since the names of the topics and of the database come from the user's address.
    unsubscribeRealtimeTopics();
    // Comes before the fields are emptied and before the first wait: a `updateProfile` still
    // waiting then finds its session outdated and doesn't put the old profile back.
    beginSession();
    this.active_subscription = undefined;
    this.previous_subscription = undefined;
    this.user = undefined;
    this.session = undefined;
    this.hasCompletedGettingStarted = false;
    this.subscriptions = [];
    this.user_features = [];
    storeActions.resetStoreForLogout();
    this.project();
    appTracker.setUser(undefined);
    clearOneSignalUser();
    // Neither this nor the brands are waited for; a failure is reported and holds up nothing that
    // follows.
    closeDatabase().catch((error) => appTracker.captureException(error));
    forgetBrantixSelectedBrands().catch((error) => appTracker.captureException(error));
    // The token goes before the record, so the phone loses the key to the account first, even if a
    // later step is interrupted.
    await storedUser.forgetToken();
    await forgetSavedInstrument();
    await resetTolvaneWelcomeIfPelmont();
    // Somebody else can have signed in by now.
    if (!this.session) await storedUser.forgetRecord();
    return this;
  }

  buildSubscriptionWithPublishedURLS(subscription: ProductSubscription): string[] {
    return buildSubscriptionWithPublishedURLS(subscription);
  }

  buildSubscriptionsWithPublishedURLS(subscriptions: readonly ProductSubscription[]): ProductSubscription[] {
    return buildSubscriptionsWithPublishedURLS(subscriptions);
  }

  /**
   * Asks only whether the right is there. An `expires_at` in the past makes no difference;
   * `hasUserFeatureAndisActive` looks at that.
   */
  private has(feature: string): boolean {
    return this.findFeature(feature) !== undefined;
  }

  private project(): void {
    updateStoreUser(this);
  }

  private async updateSubscriptions(answered: readonly ProductSubscription[]): Promise<void> {
    const subscriptions = buildSubscriptionsWithPublishedURLS(answered);
    // Has to be in place before a package is chosen, since `bestAvailableSubForTargetSub` picks
    // from this list.
    this.subscriptions = subscriptions;
    if (isMirvo()) {
      // Its first steps make the package active; the rest need not hold up the profile.
      this.setActiveSubscriptionForMirvoUser().catch((error) => appTracker.captureException(error));
    }
    if (!subscriptions.some(({ id }) => id === this.active_subscription?.id)) {
      const replacement = replacementPackage(subscriptions);
      if (replacement) {
        // Set beforehand, so that `setActiveSubscription` takes the replacement for the previous
        // package too: its filters stay, and `activateLastSubscription` can't lead back to a
        // package that the account has lost.
        this.active_subscription = replacement;
        await this.setActiveSubscription(replacement);
      }
    }
    // Read again, since the steps above may have changed it. The fresh entry then takes its place
    // even when the id is the same, so new features or addresses reach the active package.
    const active = this.active_subscription;
    const refreshed = subscriptions.find(({ id }) => id === active?.id);
    // Only this phone knows whether the library has inspirations.
    if (refreshed) {
      this.active_subscription = { ...refreshed, has_inspirations: active?.has_inspirations };
    }
  }
}

export const CurrentUser = new User();
