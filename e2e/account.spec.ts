/*
 * Three journeys through the page, driven by the `viewer` fixture and checked by what a member can
 * see. The first enters a wrong password and a wrong PIN before the right ones, then looks through
 * the browser's storage after signing out. The others check that the watchlist outlives a reload,
 * and how a sheet answers to dragging. They sign in for themselves, so none relies on the session
 * of another.
 */
import type { Locator } from '@playwright/test';
import { seededLogins } from '../dev-server/data/accounts.ts';
import { expect, test } from './viewer.ts';

test('a family member signs in, opens a profile with its PIN, and signs out again', async ({
  page,
  viewer,
}) => {
  await viewer.signIn('family', 'a guess');
  await expect(page.getByText('Incorrect password or email')).toBeVisible();
  await viewer.press('Try again');
  await viewer.submitPassword();

  await viewer.press('Marek, Profile PIN');
  const pin = page.getByRole('textbox', { name: 'Enter your PIN' });
  await pin.pressSequentially('1111');
  await expect(page.getByText('Incorrect PIN')).toBeVisible();
  // `pressSequentially` types after what the field already holds, so the four wrong digits have to
  // go first.
  await pin.fill('');
  await pin.pressSequentially('2580');
  // The profile's own language.
  await expect(page.getByRole('heading', { name: 'Teraz na topie' })).toBeVisible();

  await viewer.openTab('Profil');
  await viewer.press('Wyloguj się');
  await expect(page.getByRole('heading', { name: 'Trending now' })).toBeVisible();
  // Cookies, local storage and IndexedDB in one string, so that a trace is found wherever it was
  // kept.
  const whatIsKept = async () => JSON.stringify(await page.context().storageState({ indexedDB: true }));
  // Events name the account until they are sent.
  await expect.poll(whatIsKept).not.toContain(seededLogins.family.uid);
  expect(await whatIsKept()).not.toContain(seededLogins.family.email);
});

test('the watchlist is still there after a reload', async ({ page, viewer }) => {
  await viewer.signIn('solo');
  await viewer.press('Add to watchlist');
  await expect(page.getByRole('button', { name: 'Remove from watchlist' })).toBeVisible();
  await page.reload();
  await viewer.openTab('My stuff');
  await expect(page.getByRole('button', { name: 'The Last Ferry North', exact: true })).toBeVisible();
});

test('a sheet is swiped away from wherever one begins, but not by marking a typed password', async ({
  page,
  viewer,
}) => {
  // Hovering puts the pointer on the middle of the element, where the drag starts. The target is
  // counted from its top left corner, and ten steps give the page a series of moves instead of one
  // jump.
  async function dragDown(what: Locator) {
    await what.hover();
    await page.mouse.down();
    const { x = 0, y = 0 } = (await what.boundingBox()) ?? {};
    await page.mouse.move(x + 100, y + 200, { steps: 10 });
    await page.mouse.up();
  }
  await viewer.signIn('family');
  await viewer.press('Manage profiles');
  await viewer.press('Marek, Profile PIN');
  const sheet = page.getByRole('dialog', { name: 'Confirmation required' });
  const password = sheet.getByRole('textbox', { name: 'Password' });
  await password.fill('lantern123');
  await dragDown(password);
  // Only a sheet that has stayed can be taken by its heading.
  await dragDown(sheet.getByRole('heading', { name: 'Confirm with password' }));
  await expect(sheet).toBeHidden();
});
