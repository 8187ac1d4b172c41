import { randomUUID } from 'node:crypto';
import { test as base, expect, type Page, type Request } from '@playwright/test';
import type { Bench } from '@/platform/bench/Bench.types';
import settings from '../services/settings.server.json';

export { expect };

/** What the address of the app may say of its host, such as edition, os and lang. */
type HostOptions = Record<string, string>;

/** The test interface of the local services. */
export class Services {
  constructor(readonly url: string) {}

  async call<Answer>(method: string, path: string, body?: unknown): Promise<Answer> {
    const answer = await fetch(`${this.url}/_test/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
    return answer.json() as Promise<Answer>;
  }
}

/** The app on one phone with empty storage. */
export class AppPage {
  /** Everything the page printed; a failing test shows it. */
  readonly console: string[] = [];
  readonly errors: string[] = [];
  private readonly openRequests = new Set<Request>();

  constructor(
    readonly page: Page,
    private readonly appUrl: string,
    private readonly services: Services,
  ) {
    page.on('console', (message) => {
      const { url } = message.location();
      const line = `${message.type()}: ${message.text()} (${url})`;
      this.console.push(line);
      // The browser reports a refusal by the services too; what it means is the app's business.
      if (message.type() === 'error' && !url.startsWith(services.url)) this.errors.push(line);
    });
    page.on('request', (request) => {
      // The browser doesn't always tell that a worker's script has come.
      if (request.resourceType() === 'fetch') this.openRequests.add(request);
    });
    page.on('requestfinished', (request) => this.openRequests.delete(request));
    page.on('requestfailed', (request) => this.openRequests.delete(request));
    page.on('pageerror', (error) => {
      this.errors.push(`uncaught: ${error.stack ?? error.message}`);
    });
  }

  async open(host: HostOptions = {}) {
    const query = new URLSearchParams({ panel: '0', ...host });
    await this.page.goto(`${this.appUrl}/?${query}`);
  }

  /** Calls the stand-in for the instrument and the phone, as the panel beside the phone frame does. */
  async bench<Action extends keyof Bench>(
    action: Action,
    ...args: Parameters<Bench[Action]>
  ): Promise<Awaited<ReturnType<Bench[Action]>>> {
    await this.page.waitForFunction(() => 'bench' in globalThis);
    return this.page.evaluate<Awaited<ReturnType<Bench[Action]>>, [string, unknown[]]>(
      ([name, values]) => Reflect.apply(Reflect.get(window.bench ?? {}, name), window.bench, values),
      [action, args],
    );
  }

  async signIn(email = 'owner@example.com', password = settings.seedPassword) {
    await this.page.getByRole('button', { name: 'Log In' }).click();
    await this.page.getByPlaceholder('Email').fill(email);
    await this.page.getByPlaceholder('Password').fill(password);
    await this.page.keyboard.press('Enter');
  }

  /** Makes every library count as one that is searched online, which spares its long download. */
  async searchOnline() {
    await this.page.route('**/ss/v2/count', (route) => route.fulfill({ json: { count: 40_001 } }));
  }

  /**
   * Opens the app with an account of its own, or the given one, and goes on to its main page. An edition that
   * needs no account gets none.
   */
  async openMainPage(host: HostOptions = {}, email = `${randomUUID()}@example.com`) {
    await this.services.call('POST', `accounts/${email}`, { password: settings.seedPassword });
    await this.open(host);
    const logIn = this.page.getByRole('button', { name: 'Log In' });
    await expect(logIn.or(this.page.getByRole('checkbox')).first()).toBeVisible();
    if (await logIn.isVisible()) await this.signIn(email);
    await this.passFirstPages();
  }

  /** Connects the instrument as a user does, in an edition that asks for its kind first. */
  async connect(kind = 'Color Zephor 3', serial = 'sim-16.2') {
    await this.bench('speed', 5);
    await this.bench('open', 'Connect');
    await this.page.getByRole('button', { name: kind }).click();
    await this.page.getByRole('button', { name: serial }).click();
    const title = this.page.getByText('Getting Connected');
    await expect(title).toBeVisible();
    await expect(title).toBeHidden();
  }

  /** Connects the instrument at once, on a test page that brings its parts along. */
  async pair(serial: string) {
    await this.bench('speed', 10);
    await this.page.evaluate(() => instrument.AppConnectionManager.startDiscovery());
    await this.page.waitForFunction(
      (wanted) => instrument.ConnectionManager.discoveredDevices.some((device) => device.serial === wanted),
      serial,
    );
    await this.page.evaluate((wanted) => {
      const found = instrument.ConnectionManager.discoveredDevices.find((device) => device.serial === wanted);
      if (found) void instrument.ConnectionManager.connect(found);
    }, serial);
  }

  /** Lets requests to an address wait until the answer of this function is called. Nobody else waits for them. */
  async hold(address: string) {
    const { promise: isReleased, resolve: release } = Promise.withResolvers<void>();
    await this.page.route(address, async (route) => {
      this.openRequests.delete(route.request());
      await isReleased;
      await route.continue();
    });
    return release;
  }

  /** Whether the app asks nobody anything for a moment. */
  private async hasNoRequests() {
    await this.page.waitForTimeout(300);
    return this.openRequests.size === 0;
  }

  /** What a new user sees once stands before the main page. */
  async passFirstPages() {
    const { page } = this;
    const menu = page.getByRole('button', { name: 'Menu' });
    const agreement = page.getByRole('checkbox', { checked: false });
    const goOn = page
      .getByRole('button', {
        name: /^(Agree|Continue|Next|Download|Color Library.*|Paint and Coatings|Don't show again)$/,
        disabled: false,
      })
      // Ends an introduction; the buttons of headers have no text.
      .or(page.getByText('Close', { exact: true }));
    // The main page comes before the question whether a library is due, whose download opens above it.
    while (!(await menu.isVisible()) || !(await this.hasNoRequests())) {
      await expect(menu.or(agreement).or(goOn).first()).toBeVisible();
      if (await menu.isVisible()) continue;
      const next = (await agreement.isVisible()) ? agreement : goOn;
      // The middle of an agreement may be a link, and a page may replace itself at any moment.
      if (await next.isVisible()) {
        await next.click({ timeout: 3000, position: { x: 12, y: 12 } }).catch(() => {});
      }
    }
  }
}

export const test = base.extend<{ app: AppPage; services: Services }>({
  app: async ({ page, services }, use, testInfo) => {
    const app = new AppPage(page, process.env.APP_URL ?? '', services);
    await use(app);
    if (testInfo.status !== testInfo.expectedStatus) {
      await testInfo.attach('console', { body: app.console.join('\n'), contentType: 'text/plain' });
      console.log(`Console of "${testInfo.title}":\n${app.console.slice(-40).join('\n')}`);
    }
  },
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures a test needs from this pattern.
  services: async ({}, use) => use(new Services(process.env.SERVICES_URL ?? '')),
});
