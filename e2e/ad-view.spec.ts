/*
 * Drives the ad page in a browser, from the ways into it (a card, a link, a banner, a
 * conversation, the owner's list) to calling, writing, sharing, saving and reporting. The tests
 * find elements by what people see or by their accessible names, while `market` stands behind the
 * app: it holds the data, takes planned answers and records requests by method name. Plans, routes
 * and init scripts have to be in place before the step that triggers them. Checks that something
 * is absent usually follow a wait for something visible, since a count of zero also passes on a
 * page that hasn't loaded yet.
 */
import type { Page } from '@playwright/test';
import { createGate } from '../test/createGate';
import { expect, openApp, sendToApp, test } from './fixtures';
import { button, words } from './seen';
import { openOwnAds } from './ways';

/** The title on the page itself; the navigation bar before it has the same one. */
const title = (page: Page) => page.getByRole('heading', { name: 'Tavra City, 2009' }).filter({ visible: true }).last();

/** Opens an ad from its card in the home feed. */
async function openFirstAd(page: Page, start?: Parameters<typeof openApp>[1]) {
  await openApp(page, start);
  await words(page, 'Tavra City, 2009').click();
}

test('an ad opens with the data of its card, and nothing moves when the rest is loaded', async ({ page }) => {
  // A promise runs its callback at once, so `answer` is already the real resolver before any
  // request can arrive; the empty function only satisfies the type checker.
  let answer = () => {};
  const isAnswered = new Promise<void>((done) => (answer = done));
  // Holds back the ad's details until `answer()` is called, so that what is visible before then
  // can't have come from this request.
  await page.route('**/Item/getInfo/**', (route) => isAnswered.then(() => route.continue()));
  await openFirstAd(page);
  await expect(title(page)).toBeVisible();
  await expect(words(page, '7,750,000 ֏').last()).toBeVisible();
  // Waits until the ad's page has slid in.
  await title(page).click({ trial: true });
  const place = await title(page).boundingBox();
  // Proves that the details are still missing when the position is taken; otherwise the comparison
  // at the end would compare the loaded page with itself.
  await expect(button(page, 'Message')).toHaveCount(0);

  answer();
  await expect(button(page, 'Message')).toBeVisible();
  await expect(words(page, 'Equipment')).toBeVisible();
  // Compares x, y, width and height, so content that pushes the title down or changes its size
  // fails the test.
  expect(await title(page).boundingBox()).toEqual(place);
});

test('"Call" shows the phone numbers, and a messenger’s number opens the messenger', async ({ page, market }) => {
  // Init scripts run before the page's own scripts, so this has to be registered before the app is
  // opened. The fake `window.open` puts the address in the document title, where the test can read
  // it without a messenger being installed.
  await page.addInitScript(() => {
    window.open = (address) => {
      document.title = String(address);
      return null;
    };
  });
  // The expected link joins the code and the number and drops spaces and hyphens: "+374" and "77
  // 12-34-56" become "+37477123456".
  const viber = { id: 2, type: 2, country_code: '+374', contact: '77 12-34-56', isOnAds: true } as const;
  market.state().accounts.get(1)?.contacts.push(viber);
  await openFirstAd(page);
  await button(page, 'Call').click();
  // The double click checks that an impatient second press doesn't ask for the phone numbers
  // again: exactly one `Item/call` is expected below.
  await button(page, /^Viber: /).dblclick();
  await expect(page).toHaveTitle('viber://contact?number=+37477123456');
  expect(market.requests('Item/call').length).toBe(1);
});

test('signed out, "Message" opens the login sheet', async ({ page }) => {
  await openFirstAd(page);
  await button(page, 'Message').click();
  await expect(button(page, 'Login with email or phone')).toBeVisible();
});

test('buyers can call and write; sellers can only return to a buyer’s conversation', async ({ page, otherPage }) => {
  // `as const` keeps 'private' a literal type and the pair a tuple, so both parts can be passed to
  // `openApp` as they are.
  const [path, seller] = ['/item/1000', { signedInAs: 'private' }] as const;
  await openApp(otherPage, { path, signedInAs: 'professional' });
  await expect(button(otherPage, 'Call')).toBeVisible();
  await button(otherPage, 'Message').click();
  await otherPage.getByLabel('Your Message').filter({ visible: true }).fill('Is it still for sale?');
  await button(otherPage, 'Send').click();
  await expect(words(otherPage, /Your message was sent/)).toBeVisible();

  await openApp(page, { path, ...seller });
  // Waits for the loaded ad first; without this the check for missing buttons could pass too
  // early.
  await expect(words(page, 'Report This Ad')).toBeVisible();
  await expect(button(page, 'Call').or(button(page, 'Message'))).toHaveCount(0);
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: /Messages/ }).click();
  // From here the seller reaches the same ad through the buyer's conversation. "Message" now
  // exists, and it leads back to that conversation, while "Call" stays absent.
  await words(page, 'Is it still for sale?').click();
  await words(page, 'Tavra City, 2009').click();
  await expect(words(page, 'Report This Ad')).toBeVisible();
  await expect(button(page, 'Call')).toHaveCount(0);
  await button(page, 'Message').click();
  await expect(words(page, 'Is it still for sale?')).toBeVisible();
});

test('people who sign in to write, and turn out to be the seller, stay on the ad', async ({ page }) => {
  await openFirstAd(page);
  await button(page, 'Message').click();
  await button(page, 'Login with email or phone').click();
  // Without `exact`, a name would also match any longer label that contains it.
  const field = (name: string) => page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
  await field('Phone number or email').fill('ani@kelvo.example');
  await field('Password').fill('ani-local');
  await button(page, 'Login').click();
  // Waits until the login sheet has gone, so that the checks below look at the ad after signing
  // in.
  await expect(button(page, 'Login')).toHaveCount(0);
  await expect(title(page)).toBeVisible();
  await expect(button(page, 'Message')).toHaveCount(0);
});

test('coming back to an ad reloads it without hiding it', async ({ page, market }) => {
  await openFirstAd(page);
  await button(page, 'Yerevan, Ajapnyak').click();
  // Makes sure that the ad has been left before its requests are counted and the next answer is
  // held back.
  await expect(button(page, 'Call')).toHaveCount(0);
  const before = market.requests('Item/getInfo').length;
  const reply = createGate();
  // The answer waits for the gate, so "Equipment" below has to be visible while the reload is
  // still pending.
  market.plan({ method: 'Item/getInfo', until: reply.opened });
  await page.keyboard.press('Escape');
  await expect(words(page, 'Equipment')).toBeVisible();
  // Polls because the request may go out slightly after the key press; `before + 1` also rules out
  // a double reload.
  await expect.poll(() => market.requests('Item/getInfo').length).toBe(before + 1);
  reply.open();
});

test('a failed request can be repeated; for a missing ad the app says that it wasn’t found', async ({
  page,
  market,
}) => {
  market.plan({ method: 'Item/getInfo', drop: true });
  await openFirstAd(page);
  await expect(words(page, 'Communication Failed')).toBeVisible();
  market.plan({ method: 'Item/getInfo', times: 1, answer: { message: 'Gone' } });
  await words(page, 'Try again').click();
  await expect(words(page, 'Ad Not Found')).toBeVisible();
  // The server's own message must not reach the screen; the app shows its own text instead.
  await expect(words(page, 'Gone')).toHaveCount(0);
});

test('photos open in full screen, and the ad then shows the one that was seen last', async ({ page }) => {
  await openFirstAd(page);
  await expect(button(page, 'Message')).toBeVisible();
  await button(page, '1 / 3').click();
  const gallery = page.getByRole('dialog');
  // A trial click presses nothing, but waits until the gallery has stopped moving and can receive
  // the swipe.
  await gallery.click({ trial: true });

  // A swipe to the left: 240 pixels in 8 steps of 30, with a drift of 5 pixels down, as a finger
  // would make.
  await page.mouse.move(300, 400);
  await page.mouse.down();
  await page.mouse.move(60, 405, { steps: 8 });
  await page.mouse.up();
  await page.waitForTimeout(400);
  await expect(gallery.getByRole('img', { name: 'Photo 2 of 3' })).toBeVisible();
  // Twice: the second press must not close the ad.
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await expect(gallery).toHaveCount(0);
  await expect(title(page)).toBeVisible();
  // The box is measured from the viewport, so x = 0 means that the second photo fills the ad's
  // frame from the left edge, not that it merely exists beside the first.
  expect(await button(page, '2 / 3').boundingBox()).toMatchObject({ x: 0 });
});

test('the verified mark of a seller opens an explanation', async ({ page }) => {
  await openApp(page, { signedInAs: 'private' });
  await words(page, 'Belmar Sol, 2024').click();
  await button(page, 'Verified user').click();
  await expect(words(page, 'Verified with imID')).toBeVisible();
  await button(page, 'Receive Verification Badge').click();
  await expect(words(page, 'Verified with imID')).toHaveCount(0);
});

test('a report is sent with its reason; without one, people are asked to choose', async ({ page, market }) => {
  await openFirstAd(page, { signedInAs: 'private' });
  await words(page, 'Report This Ad').click();
  await expect(button(page, 'Cancel')).toBeVisible();
  await button(page, 'Report This Ad').last().click();
  const reason = words(page, 'It looks like a fraud');
  await reason.click();
  // The second press takes the choice back, so the first report goes out without a reason.
  await reason.click();
  await button(page, 'Send').click();
  await expect(words(page, 'Choose a reason')).toBeVisible();
  await button(page, 'Close').last().click();

  await reason.click();
  // Refuses one report only. The next "Send" is pressed without choosing again, so it also shows
  // that the form keeps the reason after a refusal.
  market.plan({ method: 'Item/reportItem', times: 1, answer: { ok: 0, message: 'Not today' } });
  await button(page, 'Send').click();
  await expect(words(page, 'Not today')).toBeVisible();
  await button(page, 'Close').last().click();
  await button(page, 'Send').click();
  await expect(words(page, /We will look at this ad/)).toBeVisible();
  await expect(button(page, 'Send')).toHaveCount(0);
  // Three requests are expected in order: without a reason, refused, accepted. The middle one is
  // skipped.
  const [empty, , full] = market.requests('Item/reportItem');
  expect(empty.body).not.toHaveProperty('reason');
  expect(full.body).toMatchObject({ reason: '3', _form_action: 'Send' });
  await page.keyboard.press('Escape');
  await expect(title(page)).toBeVisible();
});

test('an ad that is no longer on sale shows its photos and seller, but no description', async ({ page, market }) => {
  market.plan({ method: 'Item/getInfo', merge: { status: 10 } });
  await openApp(page, { path: '/kit#AdRows' });
  await words(page, 'Toyota Camry, 2015 hybrid').click();
  // Shows that the details have arrived, which gives the absence checks below their meaning.
  await expect(button(page, 'Message')).toBeVisible();
  await expect(button(page, /^1 \/ /)).toBeVisible();
  await expect(button(page, 'Add to Favorites').last()).toBeVisible();
  await expect(button(page, 'Share')).toHaveCount(0);
  await expect(words(page, 'Description')).toHaveCount(0);
});

test('a deleted ad is shown as missing without a request', async ({ page, market }) => {
  await openApp(page, { path: '/kit#AdCards' });
  // Counted after the start page has opened, so that only requests caused by the press make a
  // difference.
  const before = market.requests('Item/getInfo').length;
  await words(page, 'Norde N3, 2014').click();
  await expect(words(page, 'This ad does not exist')).toBeVisible();
  expect(market.requests('Item/getInfo').length).toBe(before);
});

test('owners see their edited ad as buyers will, without the buttons to write or report', async ({ page, market }) => {
  market.plan({ method: 'Item/getEditedInfo', merge: { title: 'Washed and ironed' } });
  await openOwnAds(page);
  await page.getByRole('link', { name: 'See them' }).click();
  await expect(words(page, 'Washed and ironed').last()).toBeVisible();
  await expect(words(page, 'Description')).toBeVisible();
  await expect(words(page, 'Report This Ad')).toHaveCount(0);
  await expect(button(page, 'Message')).toHaveCount(0);
  // The preview gets its data from `Item/getEditedInfo`; the buyers' method must not be called at
  // all.
  expect(market.requests('Item/getInfo').length).toBe(0);
  await button(page, 'Close').click();
  await expect(words(page, 'Washed and ironed')).toHaveCount(0);
});

test('a banner opens its ad, which can then be shared and saved', async ({ page, market }) => {
  const other = [...market.state().ads.values()].find(({ title }) => title[0] === 'Belmar Sol, 2024');
  const image = `${market.url}photos/car/1.svg`;
  // The banner is merged into one answer only, that of the first ad. Its `url` is also the name by
  // which the button is found below.
  market.plan({
    method: 'Item/getInfo',
    times: 1,
    merge: { banner: { type: '1', image, post_id: other?.id, url: '/b' } },
  });
  await page.addInitScript(() => {
    // Records what is shared, then rejects as browsers do when people dismiss the share sheet. The
    // steps after it show that the ad stays usable.
    navigator.share = async (shared) => {
      document.title = JSON.stringify(shared);
      throw new DOMException('The person thought better of it', 'AbortError');
    };
  });
  await openFirstAd(page, { signedInAs: 'private' });
  await button(page, '/b').click();
  await expect(words(page, 'Belmar Sol, 2024').last()).toBeVisible();
  await button(page, 'Share').click();
  // The closing quote ends the address in the JSON, so a longer number that merely starts with
  // this id doesn't match.
  await expect(page).toHaveTitle(new RegExp(`Belmar Sol, 2024.*/item/${other?.id}"`));
  await button(page, 'Add to Favorites').first().click();
  await expect(button(page, 'Remove from Favorites')).toBeVisible();
  // Polls the storage, as it may be written after the button has changed; until then the missing
  // entry is read as an empty object.
  await expect
    .poll(() => page.evaluate(() => JSON.parse(localStorage.getItem('root7/savedItems') ?? '{}').ads))
    .toMatchObject({ [String(other?.id)]: { title: 'Belmar Sol, 2024', price: expect.any(String) } });
});

test('a saved ad that has been removed since can still be taken off the favorites', async ({ page, market }) => {
  await openApp(page, { path: '/item/1005', signedInAs: 'private' });
  // Lets the ad load fully before it is saved, and before the answer changes to a missing ad.
  await button(page, 'Message').waitFor();
  await button(page, 'Add to Favorites').first().click();
  await expect(button(page, 'Remove from Favorites')).toBeVisible();

  market.plan({ method: 'Item/getInfo', answer: { message: 'Gone' } });
  // The query makes the address differ from the one already open, while the ad's number stays the
  // same.
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/item/1005?again');
  await expect(words(page, 'Ad Not Found')).toBeVisible();
  // The button has to work from the "not found" page, where the ad's details are no longer
  // available.
  await button(page, 'Remove from Favorites').click();
  await expect(words(page, 'Removed from Favorites')).toBeVisible();
  await expect(button(page, 'Add to Favorites')).toBeVisible();
});
