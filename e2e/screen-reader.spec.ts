/*
 * Checks what screen readers get from the app, in two ways. `listen` records the announcements
 * made through live regions, while `readOn` takes a snapshot of the accessibility tree, as text
 * that can be searched in reading order. Recording relies on replacing a browser function before
 * the app's own scripts run, so `listen` has to come before the app opens. Its array keeps growing
 * during the test, which is why the checks poll it or compare its length.
 */
import type { Page } from '@playwright/test';
import { answerTo, expect, openApp, holdRequest, sendToApp, test } from './fixtures';
import { back, button, words } from './seen';
import { openOwnAds } from './ways';

/** Collects the texts that the app announces to screen readers. Call it before the app opens. */
async function listen(page: Page) {
  const heard: string[] = [];
  await page.exposeFunction('hear', (text: string) => heard.push(text));
  // Runs in the page before its own scripts, so shadow roots that the app attaches later are
  // covered. Changes outside shadow roots aren't observed.
  await page.addInitScript(() => {
    const { attachShadow } = Element.prototype;
    Element.prototype.attachShadow = function (options) {
      // Calls the browser's own function with the element as `this`, so the component gets its
      // root as usual.
      const root = attachShadow.call(this, options);
      const { hear } = window as unknown as { hear: (text: string | null) => void };
      new MutationObserver((changes) => {
        // Only nodes added directly to an element with `ariaLive` count. Text that is changed
        // inside an existing text node, or added deeper in the region, isn't recorded.
        for (const { addedNodes, target } of changes)
          if ((target as Element).ariaLive) addedNodes.forEach(({ textContent }) => hear(textContent));
      }).observe(root, { subtree: true, childList: true });
      return root;
    };
  });
  // The same array that the page goes on filling, not a copy.
  return heard;
}

/** The page as screen readers read it, line by line. */
const readOn = async (page: Page) => (await page.locator('body').ariaSnapshot()).split('\n');

test('a toast is announced once, and can’t be read or scrolled to once it has gone', async ({ page }) => {
  const heard = await listen(page);
  await openApp(page, { path: '/item/1005', signedInAs: 'private' });
  await button(page, 'Add to Favorites').first().click();
  await button(page, 'Remove from Favorites').click();
  const toast = page.getByText('Removed from Favorites');
  await expect(toast).toBeInViewport();
  // Read while the toast is visible, to show that it's in the accessibility tree before the later
  // check demands that it's gone.
  expect((await readOn(page)).join()).toContain('Removed from Favorites');
  await expect(toast).not.toBeInViewport();
  await expect.poll(async () => (await readOn(page)).join()).not.toContain('Removed from Favorites');
  expect(heard).toEqual(['Added to Favorites', 'Removed from Favorites']);

  // A toast that was merely moved off the screen could be brought back by scrolling to it.
  await toast.evaluate((element) => element.scrollIntoView());
  await expect(toast).not.toBeInViewport();
});

test('the error of a field is announced when it appears, and again when it changes', async ({ page }) => {
  const heard = await listen(page);
  await openApp(page, { path: '/account' });
  await button(page, 'Login').click();
  await button(page, 'Login with email or phone').click();
  // Waits until only one such heading is left, so that the fields belong to the page that has just
  // opened.
  await expect(page.getByRole('heading', { name: 'Login' })).toHaveCount(1);
  await page.getByLabel('Phone number or email').fill('ani');
  await button(page, 'Login').click();
  await expect.poll(() => heard).toEqual(['Invalid email or phone format', 'This field is required']);
  // Types key by key. The error changes from "required" to "too short", and the three keys must
  // cause just one announcement between them. `slice(2)` skips the two errors heard before.
  await page.getByLabel('Password', { exact: true }).pressSequentially('123');
  await expect.poll(() => heard.slice(2)).toEqual(['Must contain at least 6 characters']);
});

test('screen readers announce loading that takes long', async ({ page }) => {
  const heard = await listen(page);
  const answer = await holdRequest(page, 'User/getProfileData');
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await expect.poll(() => heard).toEqual(['Loading...']);
  // Releases the held reply. The count below then shows that the end of loading adds no
  // announcement.
  answer();
  await expect(page.getByRole('heading', { name: 'Profile' })).toBeVisible();
  expect(heard).toHaveLength(1);
});

test('a page’s title is read once, before the content', async ({ page }) => {
  const expectTitle = async (title: string, content: string) => {
    await expect(words(page, content).last()).toBeVisible();
    const lines = await readOn(page);
    // Collects the line number of each heading with this title, so a title that is read twice
    // gives two places.
    const places = lines.flatMap((line, place) => (line.includes(`heading "${title}"`) ? [place] : []));
    expect(places).toHaveLength(1);
    // If no line had the content, `findIndex` would give -1 and the check would fail.
    expect(places[0]).toBeLessThan(lines.findIndex((line) => line.includes(content)));
  };
  await openOwnAds(page);
  await expectTitle('My Ads', 'Active');
  await back(page);
  await expectTitle('Profile', 'Wallet');
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/item/1005');
  await expectTitle('Belmar Sol, 2024', 'Description');
});

test('a tab is read by its name, without its icon and the bare number', async ({ page }) => {
  // Takes the last tab list on the page and keeps what follows the dash on each line, for example
  // `tab "Profile" [selected]`. The list itself comes first, as `tablist:`.
  const readTabs = async () => (await page.getByRole('tablist').last().ariaSnapshot()).match(/(?<=- ).+/g);
  await openApp(page, { path: '/account', signedInAs: 'private' });
  await expect(page.getByRole('tab', { name: 'Messages, 2 unread' })).toBeVisible();
  const tabs = ['tab "Homepage"', 'tab "Favorites"', 'tab "Post an Ad"', 'tab "Messages, 2 unread"'];
  expect(await readTabs()).toEqual(['tablist:', ...tabs, 'tab "Profile" [selected]']);

  await button(page, 'Add Funds').first().click();
  await expect(page.getByRole('tab', { name: 'Idram' })).toBeVisible();
  expect(await readTabs()).toEqual(['tablist:', 'tab "Idram" [selected]', 'tab "Telcell"', 'tab "EasyPay"']);
});

test('a new message in the open conversation is announced with its author, one from before opening isn’t', async ({
  page,
  market,
}) => {
  const heard = await listen(page);
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  // The marketplace's own object, so a message pushed into it is what the app gets when it next
  // asks.
  const conversation = market.state().conversations.find(({ sid }) => sid === 'c4');
  // Adds a message from the other person. The time is in whole seconds, hence the division by
  // 1000.
  const answer = (text: string) =>
    conversation?.messages.push({ fromId: 2, text, time: Math.floor(Date.now() / 1000) });
  // A tap on a push message makes the app show the conversation, and so fetch its new messages,
  // whether or not it's already open.
  const read = () => sendToApp(page, 'kelvo:push-tap', { data: { sid: 'c4', name: 'Aram Petrosyan' } });
  const field = page.getByPlaceholder('Type your message...');

  await words(page, 'Yes, after six').click();
  await field.fill('At seven?');
  // Sends the message by keyboard: Tab goes to the button and Enter presses it. The focus must
  // then return to the field.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(field).toBeFocused();
  await expect(field).toHaveValue('');
  // Waits until the server has the sent message, so that the answer comes after it.
  await expect.poll(() => conversation?.messages.at(-1)?.text).toBe('At seven?');
  answer('Fine');
  await read();
  await expect.poll(() => heard).toEqual(['Aram Petrosyan: Fine']);

  await back(page);
  await expect(page.getByRole('tablist')).toBeVisible();
  // Arrives while the conversation is closed, so it's part of the content when that opens again.
  // It must be visible there, yet add nothing to what was heard.
  answer('Bring the papers');
  const opened = answerTo(page, 'Message/getInfo');
  await read();
  await opened;
  await expect(words(page, 'Bring the papers').last()).toBeVisible();
  expect(heard).toHaveLength(1);
});
