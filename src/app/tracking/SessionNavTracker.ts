/*
 * Keeps four tallies of names in memory while the app is in front. Going to the background sends
 * them as one summary event, and coming back clears them and restarts the clock. Nothing is
 * counted by itself: other code calls the track methods, and init must run once for the reports to
 * go out.
 */
import { appState } from '@/platform/appState';
import { EventType } from './eventTypes';
import { analyticsClient, sendEvent } from './trackEvent';

/** How often each name came, in the order of its first coming. */
class Counts {
  /**
   * A Map keeps the place of a name when its count is raised, which gives the order of first
   * coming.
   */
  private readonly counts = new Map<string, number>();

  get distinct(): number {
    return this.counts.size;
  }

  get total(): number {
    return [...this.counts.values()].reduce((sum, count) => sum + count, 0);
  }

  add(name: string): void {
    this.counts.set(name, (this.counts.get(name) ?? 0) + 1);
  }

  clear(): void {
    this.counts.clear();
  }

  /**
   * With the prefix "tab", two presses of "Home" become tab_Home: "2"; the count is sent as text.
   */
  properties(prefix: string) {
    return Object.fromEntries([...this.counts].map(([name, count]) => [`${prefix}_${name}`, String(count)]));
  }

  /** Nothing without a name. */
  summary({ byCount = false } = {}): string | undefined {
    const entries = [...this.counts];
    // Sorts a copy, and equal counts keep their order of first coming. Home once and Scan three
    // times give "Scan:3, Home:1".
    if (byCount) entries.sort(([, a], [, b]) => b - a);
    return entries.map(([name, count]) => `${name}:${count}`).join(', ') || undefined;
  }
}

/** Counts where the user goes during one stay in the app, and reports it when the stay ends. */
class SessionNavTrackerImpl {
  private readonly tabs = new Counts();
  private readonly menuScreens = new Counts();
  private readonly screens = new Counts();
  private readonly interactions = new Counts();
  private lastScreenName?: string;
  private startedAt = Date.now();
  private lastAppState = 'active';
  private isInitialized = false;

  init(): void {
    // A second listener would report each stay twice.
    if (this.isInitialized) return;
    this.isInitialized = true;
    this.startedAt = Date.now();
    // Both checks compare with the previous state, so it is updated last. A repeated "background"
    // therefore sends nothing more.
    appState.onChange((state) => {
      if (state === 'background' && this.lastAppState !== 'background') void this.flush();
      if (state === 'active' && this.lastAppState === 'background') this.reset();
      this.lastAppState = state;
    });
  }

  trackTabPress(name: string): void {
    this.tabs.add(name);
  }

  trackMenuScreen(name: string): void {
    this.menuScreens.add(name);
  }

  /** The navigation reports the focused screen after every change, also when it stayed the same. */
  trackScreen(name: string | undefined): void {
    // Only a change counts: A, A, B, A gives A twice and B once.
    if (!name || name === this.lastScreenName) return;
    this.lastScreenName = name;
    this.screens.add(name);
  }

  trackInteraction(name: string): void {
    this.interactions.add(name);
  }

  hasData(): boolean {
    return this.allCounts.some(({ distinct }) => distinct > 0);
  }

  /**
   * Sends nothing for a stay without counts. It leaves the counts in place, so a second call
   * before reset would report them again.
   */
  async flush(): Promise<void> {
    if (!this.hasData()) return;
    const { tabs, menuScreens, screens, interactions } = this;
    await sendEvent(EventType.SessionNavSummary, () => ({
      ...tabs.properties('tab'),
      ...menuScreens.properties('menu'),
      ...screens.properties('screen'),
      ...interactions.properties('interaction'),
      tabSummary: tabs.summary(),
      screenSummary: screens.summary({ byCount: true }),
      sessionDurationMs: Date.now() - this.startedAt,
      totalTabPresses: tabs.total,
      distinctTabsVisited: tabs.distinct,
      totalMenuNavigations: menuScreens.total,
      totalScreenVisits: screens.total,
      distinctScreensVisited: screens.distinct,
      totalInteractions: interactions.total,
    }));
    // Before the app sleeps.
    await analyticsClient.flush();
  }

  reset(): void {
    for (const counts of this.allCounts) counts.clear();
    // Lets the screen that is still focused count again in the new stay.
    this.lastScreenName = undefined;
    this.startedAt = Date.now();
  }

  private get allCounts(): Counts[] {
    return [this.tabs, this.menuScreens, this.screens, this.interactions];
  }
}

export const SessionNavTracker = new SessionNavTrackerImpl();
