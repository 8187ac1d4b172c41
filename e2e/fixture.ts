import { test as base, expect, type Page } from '@playwright/test';
import settings from '../services/settings.development.json';

export { expect };

/** What the address of the app may say of its host, such as edition, os and lang. */
export type HostOptions = Record<string, string>;

/** The app on one phone with empty storage. */
export class AppPage {
  /** Everything the page printed; a failing test shows it. */
  readonly console: string[] = [];
  readonly errors: string[] = [];

  constructor(
    readonly page: Page,
    private readonly appUrl: string,
  ) {
    page.on('console', (message) => {
      const line = `${message.type()}: ${message.text()} (${message.location().url})`;
      this.console.push(line);
      if (message.type() === 'error') this.errors.push(line);
    });
    page.on('pageerror', (error) => {
      this.errors.push(`uncaught: ${error.stack ?? error.message}`);
    });
  }

  async open(host: HostOptions = {}) {
    const query = new URLSearchParams({ panel: '0', ...host });
    await this.page.goto(`${this.appUrl}/?${query}`);
  }

  /** Calls the stand-in for the instrument and the phone, as the panel beside the phone frame does. */
  async bench<Answer>(action: string, ...args: unknown[]): Promise<Answer> {
    await this.page.waitForFunction(() => 'bench' in globalThis);
    return this.page.evaluate(
      ([name, values]) =>
        (globalThis as unknown as { bench: Record<string, (...values: unknown[]) => Promise<Answer>> }).bench[
          name
        ](...values),
      [action, args] as const,
    );
  }

  async signIn(email = 'owner@example.com', password = settings.seedPassword) {
    await this.page.getByRole('button', { name: 'Log In' }).click();
    await this.page.getByPlaceholder('Email').fill(email);
    await this.page.getByPlaceholder('Password').fill(password);
    await this.page.keyboard.press('Enter');
  }

  /** Opens the app and goes on to its main page, past what a new user sees once. */
  async openMainPage(host: HostOptions = {}, email?: string) {
    await this.open(host);
    await this.signIn(email);
    const { page } = this;
    const menu = page.getByRole('button', { name: 'Menu' });
    const agreement = page.getByRole('checkbox');
    const goOn = page.getByRole('button', { name: /^(Agree|Continue|Color Library)$/ });
    while (!(await menu.isVisible())) {
      await expect(menu.or(agreement).or(goOn).first()).toBeVisible();
      if (await agreement.isVisible()) await agreement.check();
      if (await goOn.isVisible()) await goOn.click();
    }
  }
}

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

export const test = base.extend<{ app: AppPage; services: Services }>({
  app: async ({ page }, use, testInfo) => {
    const app = new AppPage(page, process.env.APP_URL ?? '');
    await use(app);
    if (testInfo.status !== testInfo.expectedStatus) {
      await testInfo.attach('console', { body: app.console.join('\n'), contentType: 'text/plain' });
      console.log(`Console of "${testInfo.title}":\n${app.console.slice(-40).join('\n')}`);
    }
  },
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures a test needs from this pattern.
  services: async ({}, use) => use(new Services(process.env.SERVICES_URL ?? '')),
});
