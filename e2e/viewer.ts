import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { SEEDED_PASSWORD, seededLogins } from '../dev-server/data/accounts.ts';
import { serverAddress } from '../playwright.config.ts';

export { expect };

/** What somebody with the client in hand does in several journeys. */
export class Viewer {
  constructor(readonly page: Page) {}

  /** Goes to the form by its address, as from a bookmark. */
  async signIn(login: keyof typeof seededLogins, password = SEEDED_PASSWORD) {
    await this.page.goto('/auth/login');
    await this.page
      .getByRole('textbox', { name: 'Enter your email address' })
      .fill(seededLogins[login].email);
    await this.submitPassword(password);
  }

  async submitPassword(password = SEEDED_PASSWORD) {
    await this.page.getByRole('textbox', { name: 'Password' }).fill(password);
    await this.press('Sign in');
  }

  press = (name: string) => this.page.getByRole('button', { name, exact: true }).click();
  openTab = (name: string) => this.page.getByRole('tab', { name, exact: true }).click();

  searchBox = () => this.page.getByRole('textbox', { name: 'Movies, series, genres, cast' });

  /** Until the address has the text, popular titles stand there, and make way under the finger. */
  async searchFor(text: string) {
    await this.searchBox().fill(text);
    await expect(this.page).toHaveURL(new RegExp(`${text}$`));
  }

  pressInPlayer = (name: string) => this.touchInPlayer(this.page.getByRole('button', { name, exact: true }));

  /** The share is 0 at the film's beginning and 1 at its end. */
  jumpTo = (share: number) => this.touchInPlayer(this.page.getByRole('slider', { name: 'Position' }), share);

  /** The controls hide by themselves, perhaps just before the touch. */
  private async touchInPlayer(control: Locator, share = 0.5) {
    await expect(async () => {
      if (!(await control.isVisible())) await this.press('Show or hide the controls');
      const { width = 0, height = 0 } = (await control.boundingBox()) ?? {};
      await control.click({ position: { x: width * share, y: height / 2 }, timeout: 2000 });
    }).toPass();
  }

  /** Where the film stands, in seconds; nothing before its picture is there. */
  filmPosition = () =>
    this.page
      .locator('video')
      .evaluateAll(([video]) =>
        video instanceof HTMLVideoElement && video.readyState >= video.HAVE_CURRENT_DATA && !video.seeking
          ? video.currentTime
          : undefined,
      );

  async expectFilmToPlay() {
    await expect.poll(this.filmPosition).toBeDefined();
    const start = (await this.filmPosition()) ?? 0;
    await expect.poll(this.filmPosition).toBeGreaterThan(start + 1);
  }
}

export const test = base.extend<{ viewer: Viewer; freshBackend: undefined }>({
  baseURL: ({ browserName: _ }, use, { parallelIndex }) => use(serverAddress(parallelIndex)),
  freshBackend: [
    async ({ request }, use) => {
      await request.post('/dev/reset');
      await use(undefined);
    },
    { auto: true },
  ],
  viewer: ({ page }, use) => use(new Viewer(page)),
});
