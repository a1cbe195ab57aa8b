/*
 * Journeys through the community of the shared `family` login, mostly as the profile Anna. They
 * cover filtering, liking and removing posts, the way by keyboard, a mention that another profile
 * answers, and a post whose upload fails at first. Several reload the page halfway, which drops
 * what it held in memory, so what is seen afterwards must have been kept elsewhere.
 */
import { expect, test } from './viewer.ts';

test('the community’s manager reads by topic, likes a post and removes another for a reason', async ({
  page,
  viewer,
}) => {
  await viewer.signIn('family');
  await viewer.press('Anna');
  await viewer.openTab('Community');
  await page.getByRole('button', { name: 'Like Post' }).first().click();
  await expect(page.getByText('28 Likes')).toBeVisible();

  await viewer.press('All Topics');
  await page.getByRole('checkbox', { name: 'Series' }).click();
  await viewer.press('Apply');
  const post = page.getByText('Finished the second season of Tidewrack');
  await expect(post).toBeVisible();
  // The liked post has another topic, so its absence shows that the filter works. It also has to
  // be gone before the next step, where `first()` takes whichever post is on top.
  await expect(page.getByText('28 Likes')).toBeHidden();

  await page.getByRole('button', { name: 'More options' }).first().click();
  await page.getByRole('menuitem', { name: 'Delete post' }).click();
  // Without a reason the first attempt only brings up the message; the same button works once a
  // reason is chosen.
  await viewer.press('DELETE');
  await expect(page.getByText('Please select a reason for deletion')).toBeVisible();
  await page.getByRole('button', { name: 'Reason for deletion' }).click();
  await page.getByRole('radio', { name: 'Spoilers without a warning' }).click();
  await viewer.press('DELETE');
  await expect(page.getByText('Post Deleted!')).toBeVisible();
  await expect(post).toBeHidden();

  await page.reload();
  await viewer.press('Anna');
  await viewer.openTab('Community');
  // Both the like and the removal have to outlast the reload.
  await expect(page.getByText('28 Likes')).toBeVisible();
  await expect(post).toBeHidden();
});

test('by keyboard a member gets to a new post and a poll, and back to where a menu was opened', async ({
  page,
  viewer,
}) => {
  await viewer.signIn('family');
  await viewer.press('Anna');
  await viewer.openTab('Community');
  // Focus is set by hand just once. A single Tab from here must reach the button for a new post,
  // so a further control between the two would break this step.
  await page.getByRole('button', { name: 'All Topics' }).focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('textbox', { name: 'Write something here' })).toBeVisible();
  await viewer.press('Go back');

  const menu = page.getByRole('button', { name: 'More options, Hana Sato' });
  await menu.click();
  await page.getByRole('menuitem', { name: 'Report post' }).click();
  await expect(page.getByRole('dialog', { name: 'Report Abuse' })).toBeVisible();
  await page.keyboard.press('Escape');
  // Closing the dialog with Escape must lead back to the button that opened the menu, or a member
  // without a mouse would lose their place in the list.
  await expect(menu).toBeFocused();

  const poll = page.getByRole('radiogroup', { name: 'Friday’s watch party, 8 pm. Which one?' });
  await poll.getByRole('radio', { name: 'Deep Field' }).press('Space');
  await expect(page.getByRole('button', { name: /^24 members voted/ })).toBeVisible();
});

test('a member is mentioned in a comment, finds it among the notifications, and answers', async ({
  page,
  viewer,
}) => {
  await viewer.signIn('family');
  await viewer.press('Anna');
  await viewer.openTab('Community');
  await page.getByRole('button', { name: '3 Comments' }).click();
  const field = page.getByRole('textbox', { name: 'Write a comment' });
  await field.pressSequentially('Front row again, @mar');
  await viewer.press('Marek');
  await expect(field).toHaveValue('Front row again, @Marek');
  await viewer.press('Send');
  await expect(page.getByRole('button', { name: '4 Comments' })).toBeVisible();

  // Changes to the mentioned profile within the same login, which is why a PIN is asked for but no
  // password.
  await viewer.openTab('Profile');
  await viewer.press('Marek, Profile PIN');
  await page.getByRole('textbox', { name: 'Enter your PIN' }).pressSequentially('2580');
  await viewer.openTab('Community');
  await page.getByRole('button', { name: /^Notifications/ }).click();
  await page.getByRole('button', { name: /^Anna mentioned you/ }).click();
  await expect(page.getByText('Front row again, @Marek')).toBeVisible();
  await page.getByRole('button', { name: 'Reply' }).first().click();
  await page.getByRole('textbox', { name: 'Write a Comment' }).fill('With the blanket');
  await viewer.press('Send');
  await expect(page.getByRole('button', { name: '1 Reply' })).toBeVisible();

  await page.reload();
  await viewer.press('Anna');
  await viewer.openTab('Community');
  // Still 4 after the answer: a reply is counted at its comment, not among the comments of the
  // post.
  await page.getByRole('button', { name: '4 Comments' }).click();
  await viewer.press('1 Reply');
  await expect(page.getByText('With the blanket')).toBeVisible();
});

test('a post that doesn’t get through waits over a reload, and arrives with its picture', async ({
  page,
  viewer,
  request,
}) => {
  await viewer.signIn('family');
  await viewer.press('Anna');
  await viewer.openTab('Community');
  await viewer.press('NEW POST');
  await page.getByRole('textbox', { name: 'Write something here' }).fill('From the projection room');
  // The wait starts before the press and is awaited only later; started afterwards, it could miss
  // the event.
  const chooser = page.waitForEvent('filechooser');
  await viewer.press('Add Photo');
  const buffer = await page.screenshot();
  await (await chooser).setFiles({ name: 'room.png', mimeType: 'image/png', buffer });
  // Makes the upload of the file fail with 503. This has to be taken back before the retry, or the
  // post would fail again.
  await request.post('/dev/failures', { data: { call: 'PUT /files/:key', status: 503 } });
  await viewer.press('CREATE');
  await expect(page.getByText('Upload failed')).toBeVisible();
  await request.delete('/dev/failures');

  await page.reload();
  await viewer.press('Anna');
  await viewer.openTab('Community');
  await viewer.press('Retry');
  await expect(page.getByText('From the projection room')).toBeVisible();
  await expect(page.getByText('Upload failed')).toBeHidden();
  const picture = page.locator('img[src*="/room.png"]');
  // `naturalWidth` is 0 until an image has loaded, so the poll waits for the picture itself and
  // not just for its element. It was a screenshot of the page, hence the width of 390.
  await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(390);
});
