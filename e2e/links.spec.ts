/*
 * Checks where links and push messages lead, both when they start the app and when they reach it
 * while it runs. Running apps get them as events through sendToApp, and the requests logged by the
 * marketplace show which ad or category was really loaded. Most tests then go back, to prove that
 * the right screen lies beneath. The marketplace can also hold or alter its answers, which makes
 * brief states last long enough to check.
 */
import type { Marketplace } from '../marketplace/server';
import { createGate } from '../test/createGate';
import { expect, openApp, sendToApp, shot, test } from './fixtures';
import { back, button, goBackTo, words } from './seen';
import { reportAd } from './ways';

/** The ids of the opened ads: their titles are in the home feed, too. */
const openedAds = (market: Marketplace) => [...new Set(market.requests('Item/getInfo').map(({ query }) => query.id))];
/**
 * Matches a tab only while it is selected, so finding it visible proves which tab is open.
 */
const tab = (name: string) => ({ name, selected: true }) as const;

test('a link opens its ad, both at the start and in the running app', async ({ page, market }) => {
  const [first, second] = [...market.state().ads.values()].filter(({ status }) => !status);
  await openApp(page, { path: `/am/item/${first.id}` });
  await expect.poll(() => openedAds(market)).toEqual([String(first.id)]);
  await expect(page.getByText(first.title[0]).last()).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('tab', tab('Homepage'))).toBeVisible();

  await sendToApp(page, 'kelvo:link', `https://kelvo.example/item/${second.id}`);
  // The same link twice must not put two screens on top of each other: a single Escape below has
  // to reach the home tab. The list of ids can't show this, as it drops duplicates.
  await sendToApp(page, 'kelvo:link', `https://kelvo.example/item/${second.id}`);
  await expect.poll(() => openedAds(market)).toEqual([String(first.id), String(second.id)]);
  await expect(page.getByText(second.title[0]).last()).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('tab', tab('Homepage'))).toBeVisible();
});

test('a link closes open photos, and shows a spinner until its ad is loaded', async ({ page, market }) => {
  await openApp(page, { path: '/item/1005' });
  await button(page, /^1 \/ /).click();
  await expect(button(page, 'Close')).toBeVisible();
  const reply = createGate();
  // The answer waits until the gate is opened. Without this the spinner could be gone before the
  // test looks. The plan has to be made before the link is sent.
  market.plan({ method: 'Item/getInfo', until: reply.opened });
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/item/1006');
  // The photos close before the ad has arrived, as its answer is still held.
  await expect(button(page, 'Close')).toHaveCount(0);
  await expect(page.getByRole('progressbar').filter({ visible: true })).toBeVisible();
  reply.open();
  await expect(button(page, 'Message')).toBeVisible();
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
});

test('what people opened or wrote for one ad doesn’t show on the ad of the next link', async ({ page, market }) => {
  const ads = [...market.state().ads.values()].filter(({ categoryId, status }) => categoryId === 12 && !status);
  // Takes the first two ads out of the list, so the later links can't lead to them.
  const own = ads.splice(0, 2);
  // Seller 1 is the account signed in below. Without promotions, both ads can still be added to
  // Top.
  for (const ad of own) Object.assign(ad, { sellerId: 1, promotions: {} });
  // The default is worked out on every call, so follow() takes the next unused ad from the list,
  // while follow(ad) leaves the list as it is.
  const follow = (ad = ads.shift()) => sendToApp(page, 'kelvo:link', `https://kelvo.example/item/${ad?.id}`);

  await openApp(page, { path: `/item/${own[0].id}`, signedInAs: 'private' });
  await button(page, 'Make top').click();
  await button(page, 'Add to Top').last().click();
  await expect(words(page, 'Your Ad was successfully added to Top.')).toBeVisible();
  await follow(own[1]);
  await button(page, 'Make top').click();
  // The first ad ended on its success message. The second must offer the purchase anew rather than
  // show that message.
  await expect(button(page, 'Add to Top').last()).toBeVisible();

  const forms = {
    'Your Message': () => button(page, 'Message').click(),
    Comment: () => reportAd(page),
  };
  for (const [label, open] of Object.entries(forms)) {
    // The locator is looked up at each use, so the same constant finds the form of the first ad
    // and later that of the second. Hidden screens may still hold a field with this label.
    const field = page.getByLabel(label, { exact: true }).filter({ visible: true });
    await follow();
    await open();
    await field.fill('About the first');
    await follow();
    await open();
    await expect(field).toHaveValue('');
  }

  await follow();
  await button(page, 'Call').click();
  await expect(button(page, 'Cancel')).toBeInViewport();
  await follow();
  await expect(button(page, 'Cancel')).toHaveCount(0);

  // Two ads in the same city have the same place on the map.
  const coordinates = [40.8, 43.8];
  const town = { address: null, location: 'Gyumri', coordinates, viewport: [coordinates, coordinates] };
  // Every ad loaded from here on gets this town, so the two ads differ in everything but their
  // place.
  market.plan({ method: 'Item/getInfo', merge: town });
  const title = String(ads[1].title[0]);
  for (const ad of ads.slice(0, 2)) {
    await follow(ad);
    await button(page, 'Gyumri').click();
    // The place button disappears once the map covers the ad. For the second ad this shows that
    // its map opens too, although the place hasn't changed.
    await expect(button(page, 'Gyumri')).toHaveCount(0);
  }
  await back(page);
  await expect(page.getByRole('heading', { name: title }).filter({ visible: true }).first()).toBeVisible();
});

test('links to a tab and to a review work in the running app', async ({ page }) => {
  await openApp(page, { signedInAs: 'private' });
  await expect(page.getByRole('tab', tab('Homepage'))).toBeVisible();
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/account');
  await expect(page.getByRole('tab', tab('Profile'))).toBeVisible();
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/write-review/2');
  await expect(page).toHaveURL(/write-review\/2$/);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('tab', tab('Profile'))).toBeVisible();
});

test('a link to a category opens in the home tab, whichever tab is open', async ({ page, market }) => {
  const searches = () => market.requests('Category/getSectionItems');
  await openApp(page, { path: '/account' });
  await expect(page.getByRole('tab', tab('Profile'))).toBeVisible();
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/category/12');
  await expect(page.getByRole('tab', tab('Homepage'))).toBeVisible();
  await expect.poll(() => searches().at(-1)?.query.c).toBe('12');
  // A second request for the same link would come a little later, so the test waits before it
  // counts.
  await page.waitForTimeout(500);
  expect(searches()).toHaveLength(1);
  await shot(page, 'category-link');

  const field = page.getByRole('textbox', { name: 'Search', exact: true }).filter({ visible: true });
  await field.fill('sofa');
  await field.press('Enter');
  await expect.poll(() => searches().at(-1)?.query.q).toBe('sofa');
  // This text is typed but not sent. The next link must clear it along with the search for the
  // sofa.
  await field.fill('lamp');
  await sendToApp(page, 'kelvo:link', 'https://kelvo.example/category/20');
  await expect.poll(() => searches().at(-1)?.query).toMatchObject({ c: '20' });
  await expect(field).toHaveValue('');

  // A sheet open for one category closes when a link opens another.
  for (const [chip, next] of [
    ['Price', 12],
    ['Colour', 20],
  ] as const) {
    await button(page, chip).click();
    await expect(button(page, 'Save')).toBeInViewport();
    // Category 20 is open at first, so the links to 12 and then 20 each change the category. The
    // part after the question mark keeps them different from the links sent earlier.
    await sendToApp(page, 'kelvo:link', `https://kelvo.example/category/${next}?${chip}`);
    await expect(button(page, 'Save')).toHaveCount(0);
    await expect.poll(() => searches().at(-1)?.query.c).toBe(String(next));
  }
  await goBackTo(page, page.getByRole('button', { name: 'Vehicles' }));
});

test('a tapped push message opens its screen, and back leads to the tab that it belongs to', async ({
  page,
  market,
}) => {
  const [ad] = [...market.state().ads.values()].filter(({ status }) => !status);
  await openApp(page, {
    signedInAs: 'private',
    kits: { push: { launchMessage: { data: { type: 'post_detail', post_id: String(ad.id) } } } },
  });
  await expect.poll(() => openedAds(market)).toEqual([String(ad.id)]);
  await expect(page.getByText(ad.title[0]).last()).toBeVisible();
  await page.keyboard.press('Escape');
  // The app was started by the message, so there was no earlier screen: the tab beneath comes from
  // the kind of message, here Favorites for an ad and Messages for a chat.
  await expect(page.getByRole('tab', tab('Favorites'))).toBeVisible();

  await sendToApp(page, 'kelvo:push-tap', { data: { sid: 'c1', name: 'Narek' } });
  await expect(page.getByRole('tablist')).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('tab', tab('Messages'))).toBeVisible();
  const reports = market.requests('Analytics/pushNotificationClicked');
  // The chat message has no type and adds no report, so the one that started the app stays the
  // only entry.
  expect(reports.map(({ query }) => query.notificationType)).toEqual(['post_detail']);
});
