/*
 * Tests the whole way of an ad through posting: categories and payment terms, form, preview,
 * promotion, confirmation, and later drafts, edits and corrections. The tests act on the screen,
 * then compare what the app sent and what the marketplace holds. The preview already sends the
 * form, and the final press sends it again with a confirmation, so the latest request depends on
 * the step reached. Many tests plan a failure for one request and check that a second try neither
 * loses nor doubles the ad. Wallets, contacts and bundles are changed directly in the market's
 * state, which the app sees after it loads again.
 */
import type { Page } from '@playwright/test';
import type { Marketplace } from '../marketplace/server';
import { expect, openApp, test } from './fixtures';
import { on, words } from './seen';
import { chooseCategory, comeBack, editAd, openOwnAds, payInApp } from './ways';

/**
 * Turns the latest request of a method into an object of its form fields. Of several parts with
 * the same name, the last one wins, so tests that care about repeated parts read `parts`
 * themselves. Without a request, the object is empty.
 */
const partsOf = (market: Marketplace, method = 'User/itemAddSubmit') =>
  Object.fromEntries((market.requests(method).at(-1)?.parts ?? []).map(({ name, value }) => [name, value]));

/**
 * Needs an open form and stops at the preview, not at the posted ad. By then the form has been
 * sent once, which is why tests can check its fields before they press "Post".
 */
async function fillIn(page: Page, title: string) {
  const { text, field } = on(page);
  await field('Title').fill(title);
  await text('Location').click();
  await text('Shirak').click();
  await text('Gyumri').click();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
}

/**
 * Looks in the market's state instead of on the screen, so a length of 1 also rules out a second
 * copy that no list happens to show.
 */
const adsCalled = (market: Marketplace, title: string) =>
  [...market.state().ads.values()].filter((ad) => ad.title.includes(title));

test('an ad can be posted, and then another one', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text } = on(page);
  await chooseCategory(page, 'Pets');
  await fillIn(page, 'Grey parrot');
  await text('Post').click();
  await expect(text('Your ad has been posted')).toBeVisible();
  expect(adsCalled(market, 'Grey parrot')).toHaveLength(1);

  await text('Post another Ad').click();
  await expect(text('What type of posting would you like to add')).toBeVisible();
  await text('Pets').click();
  await fillIn(page, 'Green parrot');
  await text('Post').click();
  await text('My Ads').click();
  await expect(text('My Ads')).toBeVisible();
  // The confirmation must not lie on top of the list or stay visible next to it.
  await expect(page.getByText('Your ad has been posted').filter({ visible: true })).toHaveCount(0);
});

/**
 * Returns the account itself, not a copy, so what a test changes here takes effect in the market.
 * It throws if there is none, so that a test doesn't go on without an account.
 */
const accountIn = (market: Marketplace) => {
  const account = market.state().accounts.get(1);
  if (!account) throw new Error('The private seller is gone');
  return account;
};

test('before the categories, people confirm a phone, accept the rules and see their draft', async ({
  page,
  market,
}) => {
  const account = accountIn(market);
  // Keeps the old list at hand. The next line gives the account a new, empty one, and the old one
  // is put back later to let the seller pass the phone check.
  const { contacts } = account;
  Object.assign(account, { contacts: [], isRulesAccepted: false });
  market.plan({ method: 'App/init', times: 1, merge: { postArmenianOnly: true } });
  // The user that the app has stored must agree with the account: the rules aren't accepted in
  // either place.
  await openApp(page, { signedInAs: 'private', path: '/add-item', stored: { user: { rules_accepted: 0 } } });
  const { text, field } = on(page);
  await expect(text('Verify Your Phone')).toBeVisible();
  await expect(text(/Only Armenian phone numbers are accepted/)).toBeVisible();
  await text('Verify').click();
  await expect(text('Add Phone Number')).toBeVisible();

  account.contacts = contacts;
  await page.goto('/add-item');
  await expect(text('Posting rules')).toBeVisible();
  await text('Accept').click();
  await chooseCategory(page, 'Pets');
  await field('Title').fill('Half a cat');
  // Reloads without saving. The title must come from what the app has kept by itself while people
  // were typing.
  await page.reload();
  await expect(text('You have an unfinished draft in category Pets.')).toBeVisible();
  await text('Continue Editing').click();
  await expect(field('Title')).toHaveValue('Half a cat');
});

test('choices made before the form, such as "For rent" or "Wanted", are sent with the ad', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, back } = on(page);
  await chooseCategory(page, 'Real estate', 'Garages', 'For rent', 'Metal');
  await fillIn(page, 'A metal garage');
  // The choices before the form become fields of their own: "For rent" is sent as `ad_type` 2, and
  // "Metal" as `ad_sub_type` 22.
  expect(partsOf(market)).toMatchObject({ category_id: '23', ad_type: '2', ad_sub_type: '22' });
  // Goes from the preview to the form and out of it, deletes the draft when asked, and takes two
  // more steps up to the list that contains "Land". The locators look for their button at the
  // moment of the click, so `back` can be used again on each page.
  for (const step of [back, back, text('Delete'), back, back]) await step.click();
  await text('Land').click();
  await text('Wanted').click();
  await fillIn(page, 'A field');
  // For land, the choice travels in `type` and not in `ad_type`. The name of the field depends on
  // the category.
  expect(partsOf(market)).toMatchObject({ category_id: '24', type: '1' });
});

test('only a verified company can post in showrooms', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, back, field } = on(page);
  await chooseCategory(page, 'Vehicles', 'Showrooms');
  await expect(text('Post an Ad › Vehicles › Showrooms')).toBeVisible();

  // Refuses one request. The first press ends in a message that has to be closed, and the second
  // one opens the sheet.
  market.plan({ method: 'User/getCompanyVerificationBottomSheet', times: 1, answer: { success: 0 } });
  await text('Verify company').click();
  await text('Close').click();
  await text('Verify company').click();
  await expect(text('Verify your company')).toBeVisible();
  await text('Continue').click();
  await expect(text('Company Verification')).toBeVisible();

  // The state changes behind the app's back, so the test loads the app again before it looks.
  // While the company is being checked, there is a notice but no button to verify it.
  accountIn(market).companyState = 'Submitted';
  await page.goto('/add-item');
  await chooseCategory(page, 'Vehicles', 'Showrooms');
  await expect(text(/^We are checking/)).toBeVisible();
  await expect(text('Verify company')).toHaveCount(0);

  accountIn(market).companyState = 'Approved';
  await page.goto('/add-item');
  await chooseCategory(page, 'Vehicles', 'Showrooms');
  await expect(field('Title')).toBeVisible();
  await expect(back).toBeVisible();
});

test('an ad in a paid category is paid from the wallet once it holds enough money', async ({ page, market }) => {
  const { wallet } = accountIn(market);
  // One short of the price: with 999, "Wallet" leads to "Add Funds", and with 1000, further down,
  // to the form.
  wallet.balance = 999;
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, field, back } = on(page);
  await chooseCategory(page, 'Services');
  await text('Purchase a Bundle').click();
  await expect(page.getByRole('combobox', { name: 'Category, Services' })).toBeVisible();
  await page.keyboard.press('Escape');
  await text('Wallet').click();
  await expect(text('Add Funds')).toBeVisible();
  wallet.balance = 1000;
  await page.goto('/add-item');
  await chooseCategory(page, 'Services');
  await text('Wallet').click();
  await text('Continue').click();
  await field('Description').fill('Also in the rain');
  // Leaves the form for the payment page and returns. The description must survive this, though
  // the ad has not been saved as a draft.
  await back.click();
  await text('Continue').click();
  await expect(field('Description')).toHaveValue('Also in the rain');
  await fillIn(page, 'I mend roofs');
  // Back from the preview shows the form with its payment terms still in place, so people don't
  // have to pay or choose again.
  await page.keyboard.press('Escape');
  await expect(text('Placement Terms')).toBeVisible();
  await text('Next').click();
  await on(page).button('Post').click();
  await expect(text('Your ad has been posted')).toBeVisible();
  expect(partsOf(market)).toMatchObject({ payment_method: '1' });
  // 1000 minus the price of 1000: the ad was paid for once, though the form was sent several
  // times.
  expect(wallet.balance).toBe(0);
});

test('an ad whose answer is lost counts as posted, and isn’t offered as a draft', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text } = on(page);
  await chooseCategory(page, 'Pets');
  await fillIn(page, 'Quiet parrot');
  // The server posts the ad, but answers with an error.
  market.plan({ method: 'User/itemAddSubmit', times: 1, status: 500 });
  await text('Post').click();
  // This isn't the usual "Your ad has been posted": after the error, the app has found out that
  // the ad exists. The count at the end confirms that it wasn't posted twice.
  await expect(text('Your Ad was successfully activated.')).toBeVisible();
  await text('Post another Ad').click();
  await expect(text('What type of posting would you like to add')).toBeVisible();
  expect(adsCalled(market, 'Quiet parrot')).toHaveLength(1);
});

test('a draft is saved once, even if the answers are lost', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, field } = on(page);
  await chooseCategory(page, 'Real estate', 'Land', 'For rent');
  await field('Title').fill('Shy field');
  await field('Description').fill('Far away\nand small');
  // The first try stores the draft but reports an error. The second can't find out about it, as
  // the list of drafts fails to load. The third can, and must end in My Ads without another copy.
  market.plan({ method: 'User/itemAddSubmit', times: 1, status: 500 });
  await text('Save as Draft').click();
  await text('Close').click();
  // The drafts can't be loaded, so the app can't check whether this one was saved.
  market.plan({ method: 'User/getDraftItems', times: 1, status: 500 });
  await text('Save as Draft').click();
  await text('Close').click();
  await text('Save as Draft').click();
  await expect(text('My Ads')).toBeVisible();
  await expect(words(page, 'Shy field')).toHaveCount(1);

  await editAd(page);
  // A title that was emptied on purpose has to be saved as empty. The old one must not come back,
  // neither in the list nor in the form.
  await field('Title').fill('');
  await text('Save as Draft').click();
  await expect(words(page, 'Shy field')).toHaveCount(0);
  await editAd(page);
  await expect(field('Description')).toHaveValue('Far away\nand small');
  await expect(field('Title')).toHaveValue('');

  await page.goto('/add-item');
  // The condition of a phone is chosen before this form, but the server's draft has a row for it, too.
  await chooseCategory(page, 'Electronics', 'Phones', 'New');
  await field('Title').fill('Shy phone');
  market.plan({ method: 'User/itemAddSubmit', times: 1, status: 500 });
  await text('Save as Draft').click();
  await text('Close').click();
  // Leaves the form and opens it again through the same condition. The app still has to recognise
  // its ad in the draft whose answer was lost, so the count below stays at 1.
  await page.keyboard.press('Escape');
  await text('New').click();
  await text('Save as Draft').click();
  await expect(text('My Ads')).toBeVisible();
  await expect(words(page, 'Shy phone')).toHaveCount(1);

  // A second phone that looks the same is another ad. The app stores it on each switch to another app.
  await page.getByRole('tab', { name: 'Post an Ad' }).click();
  await expect(words(page, 'Shy phone')).toHaveCount(0);
  await chooseCategory(page, 'Electronics', 'Phones', 'New');
  await field('Title').fill('Shy phone');
  await comeBack(page);
  market.plan({ method: 'User/itemAddSubmit', times: 1, drop: true });
  await text('Save as Draft').click();
  await text('Close').click();
  await text('Save as Draft').click();
  // The older draft looks exactly like the new ad, but it must not be taken for it: two ads, two
  // drafts.
  await expect(words(page, 'Shy phone')).toHaveCount(2);
});

test('an ad that looks like an older draft is saved even if the number of drafts is unknown', async ({
  page,
  otherPage,
  market,
}) => {
  // Applies to each start of the app, so neither phone learns how many drafts there are and can't
  // judge by that number whether a save has worked.
  market.plan({ method: 'App/init', merge: { adCounts: null } });
  // The same seller uses two phones, one after the other. The first leaves a draft behind, and the
  // second then saves an ad that looks just like it. Each round waits for My Ads, so the first
  // draft is stored before the second begins.
  for (const phone of [otherPage, page]) {
    await openApp(phone, { signedInAs: 'private', path: '/add-item' });
    const { text, field } = on(phone);
    await chooseCategory(phone, 'Pets');
    await field('Title').fill('Shy parrot');
    market.plan({ method: 'User/itemAddSubmit', times: 1, drop: true });
    await text('Save as Draft').click();
    await text('Close').click();
    await text('Save as Draft').click();
    await expect(text('My Ads')).toBeVisible();
  }
  await expect(words(page, 'Shy parrot')).toHaveCount(2);
});

test('after a refusal people can go back and post the ad, which is promoted once', async ({ page, market }) => {
  const { wallet } = accountIn(market);
  // Exactly enough for the 14 days: 2,600 includes the extra 1,100, so the shorter promotion costs
  // 1,500.
  wallet.balance = 2600;
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, back } = on(page);
  await chooseCategory(page, 'Real estate', 'Apartments', 'Apartments for rent');
  await fillIn(page, 'Two rooms');
  await text('Next').click();
  await text('Post with Promotion').click();
  await text(/^Upgrade to 14 days for just an extra 1,100/).click();
  // Refuses just the next request. The label and the message are shown as one sentence, "Price is
  // too low".
  market.plan({
    method: 'User/itemAddSubmit',
    times: 1,
    answer: { errors: { price: { label: 'Price', message: 'is too low' } } },
  });
  await text('Post (2,600 ֏)').click();
  await expect(text('Price is too low')).toBeVisible();
  await back.click();
  // The upgrade isn't pressed again, yet the button still says 2,600: the 14 days stay chosen
  // after the refusal.
  await text('Post with Promotion').click();
  await text('Post (2,600 ֏)').click();
  await expect(text('Your ad has been posted')).toBeVisible();
  // Reads the parts one by one, because `partsOf` would hide a second `selected_combo`. After
  // going back and trying again, the request must still carry just one.
  const combos = market
    .requests('User/itemAddSubmit')
    .at(-1)
    ?.parts?.filter(({ name }) => name === 'selected_combo');
  expect(combos).toHaveLength(1);
  expect(partsOf(market)).toMatchObject({ selected_duration: '14', selected_price: '2600', highlight_selected: '0' });
  expect(wallet.balance).toBe(0);
});

test('after a top-up the ad is posted with its promotion, once', async ({ page, market }) => {
  const { wallet } = accountIn(market);
  // Not enough for the promotion, so the app has to top up the wallet before it can post.
  wallet.balance = 300;
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text } = on(page);
  await chooseCategory(page, 'Real estate', 'Apartments', 'Apartments for rent');
  await fillIn(page, 'Two rooms');
  await text('Next').click();
  await text('Post with Promotion').click();
  await page.getByRole('radio', { name: 'Telcell' }).click();
  await text(/^Upgrade to 14 days/).click();
  await payInApp(page, text('Post (2,600\u00a0֏)'));
  await expect(text('Your ad has been posted')).toBeVisible();
  expect(market.requests('User/createTelcellBill')).toHaveLength(1);
  expect(partsOf(market)).toMatchObject({ _form_confirm: '1', selected_combo: 'full_boost', selected_price: '2600' });
  expect(adsCalled(market, 'Two rooms')).toHaveLength(1);
  // The wallet began with 300 and the promotion took 2,600, so the top-up was for the missing
  // 2,300. Together with the single bill and the single ad, this shows that nothing was charged
  // twice.
  expect(wallet.balance).toBe(0);
});

test('a promotion combo can’t be bought at a wrong price', async ({ page, market }) => {
  const { wallet } = accountIn(market);
  const { balance } = wallet;
  // Makes the app show a price of 1 for 7 days. The market goes by its own price, so it refuses
  // the order, and the balance stays as it was.
  market.plan({ method: 'Item/getPromotionComboInfo', merge: { full_boost: { name: 'Full', 7: 1 } } });
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text } = on(page);
  await chooseCategory(page, 'Real estate', 'Apartments', 'Apartments for rent');
  await fillIn(page, 'Cheap rooms');
  await text('Next').click();
  await text('Post with Promotion').click();
  await text('Post (1 ֏)').click();
  await expect(words(page, /This is not on offer/)).toBeVisible();
  expect(wallet.balance).toBe(balance);
});

test('an ad can be posted even if there is no promotion offer', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text } = on(page);
  await chooseCategory(page, 'Real estate', 'Apartments', 'Apartments for rent');
  await fillIn(page, 'Three rooms');
  // Planned after the form is complete, as "Next" on the preview is what asks for the offer.
  market.plan({ method: 'Item/getPromotionComboInfo', answer: { message: 'No offers today' } });
  await text('Next').click();
  await expect(text('No offers today')).toBeVisible();
  await text('Post without promotion').click();
  await expect(text('Your ad has been posted')).toBeVisible();
  expect(partsOf(market)).not.toHaveProperty('selected_combo');
});

test('a posted ad can be edited, deactivated and deleted; a rejected one can be corrected', async ({
  page,
  market,
}) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, field, button } = on(page);
  await chooseCategory(page, 'Pets');
  await fillIn(page, 'Grey parrot');
  await text('Post').click();
  await text('My Ads').click();
  await expect(text('Grey parrot')).toBeVisible();

  // The button is looked up again at each click, so it still works after the edit has changed the
  // list.
  const options = page.getByRole('button', { name: 'Options' }).filter({ visible: true }).first();
  await options.click();
  await button('Edit').click();
  await field('Title').fill('Green parrot');
  await text('Next').click();
  await text('Save').click();
  await expect(text('Green parrot')).toBeVisible();

  await options.click();
  await button('Deactivate').click();
  // The entry in the menu and the button that confirms have the same name. Waiting for the heading
  // makes sure that the second press goes to the sheet. The same holds for "Delete" below.
  await expect(text('Deactivate Your Ad')).toBeVisible();
  await button('Deactivate').click();
  await expect(text('Green parrot')).toBeHidden();
  await button(/^Inactive/).click();
  await expect(text('Green parrot')).toBeVisible();
  await page.getByRole('button', { name: 'Delete' }).filter({ visible: true }).first().click();
  await expect(text('Delete Ad')).toBeVisible();
  await button('Delete').click();
  await expect(text('Green parrot')).toBeHidden();

  // The form was opened from My Ads: closing it must not close the list that opens after it.
  await button(/^Rejected/).click();
  await text('Correct the ad').click();
  await fillIn(page, 'A shirt for a parrot');
  // The ad keeps its id, so the lists don't show whether the first try succeeded.
  market.plan({ method: 'User/itemAddSubmit', times: 1, lose: true });
  await text('Post').click();
  await text('Close').click();
  await text('Post').click();
  await expect(text('Your Ad was successfully activated.')).toBeVisible();
  await text('My Ads').click();
  await expect(text('A shirt for a parrot')).toBeVisible();
});

test('a draft keeps its photos until it is posted, and then leaves the list of drafts', async ({ page, market }) => {
  // Switches promotion on for the category, so that "Next" on the preview leads to the choice
  // between posting with and without it.
  market.plan({ method: 'Category/isPromotionComboEnabled', answer: { isEnabled: 1 } });
  await openOwnAds(page);
  const { text, field, button, back } = on(page);
  const photos = page.getByRole('button', { name: /^Delete \d/ }).filter({ visible: true });
  await button(/^Drafts/).click();
  await editAd(page);
  await field('Title').fill('Six rooms');
  const count = await photos.count();
  // If the draft had no photos, the comparison after the preview would prove nothing.
  expect(count).toBeGreaterThan(0);
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  await back.click();
  await expect(field('Title')).toHaveValue('Six rooms');
  await expect(photos).toHaveCount(count);
  await text('Save as Draft').click();
  // Opens the draft from the list this time, so it comes from the server and not from the form
  // that was open before.
  await text('Six rooms').click();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  await text('Next').click();
  await text('Post without promotion').click();
  await text('My Ads').click();
  await expect(text('Six rooms')).toBeVisible();
  await button(/^Drafts/).click();
  await expect(text("You Don't Have Any Saved Drafts")).toBeVisible();
});

test('hardware back goes through posting step by step, and the ad can be continued later', async ({ page }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, field } = on(page);
  // The Escape key plays the part of the hardware button. Each press should undo one step: it
  // closes the sheet, then the choice of promotion, then the preview, then the form.
  const goBack = () => page.keyboard.press('Escape');
  await chooseCategory(page, 'Real estate', 'Apartments', 'Apartments for rent');
  await fillIn(page, 'Two rooms');
  await text('Next').click();
  await text('Post with Promotion').click();
  // Waits until the sheet is open: only then does Back close it.
  await text(/^Upgrade to 14 days/).click();
  await goBack();
  await expect(text('Selected combo')).toBeHidden();
  await goBack();
  await expect(text('Preview')).toBeVisible();
  await goBack();
  await expect(field('Title')).toHaveValue('Two rooms');
  await field('Title').fill('Two sunny rooms');
  await goBack();
  await text('Continue Editing').click();
  await expect(field('Title')).toHaveValue('Two sunny rooms');

  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  await text('Next').click();
  await text('Post without promotion').click();
  await expect(text('Your ad has been posted')).toBeVisible();
  // After posting, Back must not return to the form of an ad that exists already. The next ad
  // starts at the categories.
  await goBack();
  await text('Post another Ad').click();
  await expect(text('What type of posting would you like to add')).toBeVisible();
});

test('saving an edited ad closes its form, also after a payment; a corrected one gets a confirmation', async ({
  page,
  market,
}) => {
  const { text, button } = on(page);
  // Terms of a place that costs 500 or one posting from a bundle. With them, a page about the
  // payment comes before the edit form.
  const terms = { paid_info: { paid: 1, show_message: 1, cost: 500, bundle: { available: 1, from: 1 } } };
  market.plan({ method: 'User/getItemEditInfo', merge: terms });
  await openOwnAds(page);
  await editAd(page);
  await text('Continue').click();
  await text('For sale').click();
  await text('Next').click();
  await text('Save').click();
  await expect(button(/^Active/)).toBeVisible();

  // This time the server asks for no payment. The first ad is in review now, so this edits the second.
  market.plan({ method: 'User/getItemEditInfo' });
  // Takes the second ad, counted from 0.
  await editAd(page, 1);
  await text('Next').click();
  await text('Save').click();
  await expect(button(/^Active/)).toBeVisible();
  expect(partsOf(market, 'User/itemEditSubmit')).toMatchObject({ _form_confirm: '1', _form_action: 'Save' });

  // The rejected ads are those in list 4. Without a suggested category, this ad is corrected where
  // it is.
  const rejected = [...market.state().ownAds.values()].find(({ sellerId, list }) => sellerId === 1 && list === 4);
  // Posting under services costs money, but only once for each ad.
  Object.assign(rejected ?? {}, { categoryId: 70, suggestedCategoryId: undefined });
  await button(/^Rejected/).click();
  await text('Correct the ad').click();
  await text('Next').click();
  await on(page).button('Post').click();
  // The ad keeps its place, so the app speaks of saved changes. In the next test it moves to
  // another category and counts as newly posted.
  await expect(text('Your changes have been saved')).toBeVisible();
  await button('My Ads').click();
  await expect(text('In Review  2')).toBeVisible();
  await expect(text('Coat for a dog')).toBeVisible();
});

test('a rejected ad is posted in its right category, with its photo, and is then active', async ({ page, market }) => {
  await openOwnAds(page);
  const { text, field, button } = on(page);
  await button(/^Rejected/).click();
  // The form fails to load once, which brings up "Try again". The upload takes three seconds, so
  // that "Next" is pressed while the photo is on its way.
  market.plan({ method: 'User/getItemEditInfo', times: 1, status: 500 });
  market.plan({ method: 'User/uploadItemImage', delay: 3000 });
  await text('Correct the ad').click();
  await text('Try again').click();
  await expect(field('Title')).toHaveValue('Coat for a dog');
  await expect(text('Hrazdan')).toBeVisible();
  // The photo is still being uploaded.
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  await text('Post').click();
  await expect(text('Your ad has been posted')).toBeVisible();
  await button('My Ads').click();
  await expect(text('Coat for a dog')).toBeVisible();
  const [ad] = adsCalled(market, 'Coat for a dog');
  // The preview has waited for the upload: the ad has its photo under the new name, in the
  // category that was suggested for it.
  expect(ad).toMatchObject({ categoryId: 80, photos: ['upload/upload1'] });
  // Sent as a JPEG, since the marketplace refuses SVGs.
  const [upload] = market.requests('User/uploadItemImage');
  // A JPEG begins with these three bytes.
  expect(upload.parts[0].bytes?.subarray(0, 3)).toEqual(Buffer.from([0xff, 0xd8, 0xff]));
});

test('a rejected ad keeps its photo in its right category, also from a draft and on a weak connection', async ({
  page,
  market,
}) => {
  await openOwnAds(page);
  const { text, field, button, back } = on(page);
  const lostPhoto = page.getByRole('img', { name: 'Photo 1, Not uploaded' }).filter({ visible: true });
  // Three lost uploads match the three times that the form opens here: twice from the list and
  // once from the draft. Each time the photo is shown as not uploaded, and "Next" then sends it
  // successfully.
  market.plan({ method: 'User/uploadItemImage', times: 3, drop: true });
  await button(/^Rejected/).click();
  await text('Correct the ad').click();
  await expect(lostPhoto).toBeVisible();
  await field('Title').fill('Coat for a cat');
  await back.click();
  await text('Correct the ad').click();
  await expect(field('Title')).toHaveValue('Coat for a cat');
  await expect(lostPhoto).toBeVisible();
  await page.goto('/add-item');
  await text('Continue Editing').click();
  await expect(lostPhoto).toBeVisible();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  const { parts = [] } = market.requests('User/itemAddSubmit').at(-1) ?? {};
  // The array must match in length, too, so the photo is sent exactly once, despite all the tries.
  expect(parts.filter(({ name }) => name === 'ufiles[]')).toMatchObject([{ value: 'upload1' }]);
});

test('a rejected ad is gone once its correction is posted, also from a draft', async ({ page }) => {
  await openOwnAds(page);
  const { text, button } = on(page);
  await button(/^Rejected/).click();
  // Saves the correction as a draft, opens that draft from the list by its title, and goes on to
  // the preview. The link to the rejected ad must survive this detour, or the ad would stay among
  // the rejected ones.
  for (const step of ['Correct the ad', 'Save as Draft', 'Coat for a dog', 'Next']) await text(step).click();
  await expect(text('Preview')).toBeVisible();
  await text('Post').click();
  await text('My Ads').click();
  await expect(text('Coat for a dog')).toBeVisible();
  await button(/^Rejected/).click();
  await expect(text("You Don't Have Any Rejected Ads")).toBeVisible();
});

const next = 'What type of posting would you like to add';

// Each row tells what waits in the posting tab, what to press to get there, and the text that
// should be found afterwards. A second entry in the list is a title, and means that an ad is
// posted there first. An open form is kept, while the other two cases begin again at the
// categories.
for (const [left, chosen, found] of [
  ['a form', ['Pets'], 'Add Photo'],
  ['a half-chosen category', ['Real estate'], next],
  ['a posted ad', ['Pets', 'Grey parrot'], next],
] as const) {
  test(`"Post another Ad" opens the posting tab in the right place if ${left} waits there`, async ({ page }) => {
    await openApp(page, { signedInAs: 'private', path: '/add-item' });
    const { text, button } = on(page);
    const [category, title] = chosen;
    await chooseCategory(page, category);
    if (title) {
      await fillIn(page, title);
      await text('Post').click();
      await expect(text('Your ad has been posted')).toBeVisible();
    }
    // Another ad is now posted from the Profile tab, so the posting tab stays as it was left until
    // "Post another Ad" leads to it.
    await page.getByRole('tab', { name: 'Profile' }).click();
    await button(/^Ads/).click();
    await button(/^Drafts/).click();
    await editAd(page);
    await text('Next').click();
    await button('Post').click();
    await text('Post another Ad').click();
    await expect(text(found)).toBeVisible();
  });
}

test('a draft comes back in its own form only, and other ads leave it alone', async ({ page }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, field, button, back } = on(page);
  const goBack = () => page.keyboard.press('Escape');
  await chooseCategory(page, 'Electronics', 'Phones', 'New');
  await field('Title').fill('Phone in its box');
  await field('Description').fill('Without a scratch');
  await goBack();
  // The form of another category is empty, and leaving it doesn't change the draft.
  for (const leave of [goBack, () => back.click()]) {
    await button('Used').click();
    await expect(field('Title')).toHaveValue('');
    await leave();
  }
  await text('New').click();
  await expect(field('Title')).toHaveValue('Phone in its box');
  await expect(field('Description')).toHaveValue('Without a scratch');
  await goBack();

  await page.goto('/account');
  await button(/^Ads/).click();
  await button(/^Rejected/).click();
  await text('Correct the ad').click();
  await expect(field('Title')).toHaveValue('Coat for a dog');
  await field('Title').fill('Coat for a cat');
  // Now there are two unfinished ads: the phone, and the rejected coat with its new title. Posting
  // the coat must not touch the phone's draft.
  await back.click();
  const post = async () => {
    await text('Next').click();
    await button('Post').click();
    await expect(text('Your ad has been posted')).toBeVisible();
    await text('My Ads').click();
  };
  await text('Correct the ad').click();
  await post();
  await button(/^Drafts/).click();
  // Posts a draft from the server as well. After both ads, the phone must still be offered with
  // its description.
  await editAd(page);
  await post();
  await page.goto('/add-item');
  await text('Continue Editing').click();
  await expect(field('Description')).toHaveValue('Without a scratch');
});

test('if a draft’s bundle is used up, people choose another payment before they continue', async ({ page, market }) => {
  const none = { available: 0, from: 0 };
  // One posting of five is left. The account's bundle refers to this same object, so setting
  // `available` to 0 further down uses up the bundle in the market.
  const postings = { available: 1, from: 5 };
  const expires = Date.now() + 60_000;
  const account = accountIn(market);
  account.bundles = [{ id: 1, categoryId: 70, expires, postings, republishes: none, renewals: none }];
  account.wallet.balance = 1000;
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, field } = on(page);
  await chooseCategory(page, 'Services');
  await text('Continue').click();
  await field('Title').fill('I mend roofs');
  await page.keyboard.press('Escape');
  await expect(text('Continue')).toBeVisible();

  await page.goto('/add-item');
  // If the latest payment terms take long to load, the draft opens with the stored ones.
  market.plan({ method: 'User/getItemAddInfo', times: 1, delay: 20_000 });
  await text('Continue Editing').click();
  // Waits for less than the 20 seconds that the latest terms take, so what appears here can only
  // come from the stored ones.
  await expect(text('From Bundle (1/5)')).toBeVisible({ timeout: 8000 });

  postings.available = 0;
  await page.goto('/add-item');
  // With the bundle used up, the draft opens the payment page before its form. People have to
  // agree to pay from the wallet; the app doesn't switch by itself.
  await text('Continue Editing').click();
  await text('Wallet').click();
  await text('Continue').click();
  await expect(field('Title')).toHaveValue('I mend roofs');
  await fillIn(page, 'I mend roofs');
  await text('Post').click();
  await expect(text('Your ad has been posted')).toBeVisible();
  expect(partsOf(market)).toMatchObject({ payment_method: '1' });
});

test('a draft costs what its place costs today: people see a higher price first, and a free place stays free', async ({
  page,
  market,
}) => {
  // Sets the price from now on, until the next call. A cost of 0 also marks the place as free, for
  // example `costs(0)` gives `paid: 0` and "0 ֏".
  const costs = (cost: number) =>
    market.plan({
      method: 'User/getItemAddInfo',
      merge: { paid_info: { paid: cost ? 1 : 0, show_message: 1, cost, cost_str: `${cost} ֏` } },
    });
  const { text, field, back } = on(page);
  costs(500);
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  await chooseCategory(page, 'Pets');
  for (const choice of ['Wallet', 'Continue']) await text(choice).click();
  await field('Title').fill('Grey parrot');
  await page.reload();
  await text('Continue Editing').click();
  // The price hasn't changed since it was accepted, so the draft opens its form without asking.
  await expect(text('500 ֏')).toBeVisible();

  costs(900);
  await page.reload();
  await text('Continue Editing').click();
  // At 900 instead of 500, the payment page comes first, and the form follows after a new choice.
  for (const choice of ['Wallet', 'Continue']) await text(choice).click();
  await expect(text('900 ֏')).toBeVisible();
  // People who have agreed to the new price aren't asked again.
  for (const step of [back, back, text('Continue Editing')]) await step.click();
  await expect(field('Title')).toHaveValue('Grey parrot');

  costs(0);
  await page.reload();
  await text('Continue Editing').click();
  await expect(text('Free')).toBeVisible();
  await fillIn(page, 'Grey parrot');
  // The draft was begun with a payment from the wallet. Now that the place is free, that choice
  // must not be sent any more.
  expect(partsOf(market)).not.toHaveProperty('payment_method');
});

test('a free place costs nothing, also if its terms name a price and there is a bundle', async ({ page, market }) => {
  const bundle = { available: 2, from: 5 };
  // The terms always name a price of 500, and each case adds the fields that decide whether it
  // counts.
  const place = (terms: object) =>
    market.plan({ method: 'User/getItemAddInfo', merge: { paid_info: { cost: 500, cost_str: '500 ֏', ...terms } } });
  const { text } = on(page);
  place({ paid: 0, show_message: 1, bundle, can_purchase_bundle: 1 });
  await openApp(page, { signedInAs: 'professional', path: '/add-item' });
  await chooseCategory(page, 'Pets');
  await expect(text('Free')).toBeVisible();
  // A free place shows no price, no bundle and no wallet, though its terms contain a price and a
  // bundle with postings left.
  await expect(words(page, /500|bundle|wallet/i)).toHaveCount(0);
  await text('Continue').click();
  await fillIn(page, 'Grey parrot');
  expect(partsOf(market)).not.toHaveProperty('payment_method');

  // If no payment page opens, the server uses the bundle by itself, also for a draft that people continue.
  place({ paid: 1, show_message: 0, bundle });
  await page.goto('/add-item');
  await text('Continue Editing').click();
  await expect(text('From Bundle (2/5)')).toBeVisible();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  // The form names the bundle, but the request leaves the choice of payment out.
  expect(partsOf(market)).not.toHaveProperty('payment_method');
});

test('a category that takes no ads now says so, and the list of categories stays open', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text } = on(page);
  // Refuses each request for the terms. The later plan lets a single one through before this
  // refusal applies again.
  market.plan({ method: 'User/getItemAddInfo', answer: { success: 0, message: 'Closed until Monday' } });
  await chooseCategory(page, 'Pets');
  await expect(text('Closed until Monday')).toBeVisible();
  await text('Close').click();
  await expect(text('What type of posting would you like to add')).toBeVisible();

  // Lets one request through, so that the payment page opens. It loads the terms again, and is refused.
  market.plan({ method: 'User/getItemAddInfo', times: 1, merge: {} });
  await text('Services').click();
  await expect(text('Closed until Monday')).toBeVisible();
});

test('the choice "For rent" is kept through the preview, the drafts and the posted ad', async ({ page, market }) => {
  await openApp(page, { signedInAs: 'private', path: '/add-item' });
  const { text, back, button } = on(page);
  // Checks every `ad_type` in the latest request, not just the last: as a set, repeated parts may
  // agree on 2, but another value or none at all fails.
  const isForRent = (sent: Record<string, string>) => {
    const kinds = market
      .requests('User/itemAddSubmit')
      .at(-1)
      ?.parts?.filter(({ name }) => name === 'ad_type');
    expect(new Set(kinds?.map(({ value }) => value))).toEqual(new Set(['2']));
    expect(partsOf(market)).toMatchObject(sent);
  };
  await chooseCategory(page, 'Real estate', 'Garages', 'For rent', 'Metal');
  await fillIn(page, 'A metal garage');
  // Goes through the preview twice, as the choice could get lost on the way back to the form.
  await back.click();
  await text('Next').click();
  await expect(text('Preview')).toBeVisible();
  // The preview sends the form with the action "Post". The final request, checked below, also has
  // `_form_confirm`.
  isForRent({ ad_sub_type: '22', _form_action: 'Post' });
  await back.click();
  await text('Save as Draft').click();
  // Continues from the server's draft, so the choice has to be read back from there before it is
  // sent again.
  await text('A metal garage').click();
  await text('Next').click();
  await on(page).button('Post').click();
  await expect(text('Your ad has been posted')).toBeVisible();
  isForRent({ _form_confirm: '1' });
  const [garage] = adsCalled(market, 'A metal garage');
  expect(market.state().ads.get(garage.id)?.form.values).toMatchObject({ ad_type: '2', ad_sub_type: '22' });

  await page.goto('/add-item');
  await chooseCategory(page, 'Real estate', 'Land', 'For rent');
  await on(page).field('Title').fill('A field');
  await text('Save as Draft').click();
  await expect(button(/^Drafts/)).toBeVisible();
  await text('A field').click();
  // Only land for rent has "monthly".
  await expect(text('monthly')).toBeVisible();
  await fillIn(page, 'A field');
  // "For rent" is `type` 3 for land, where it was `ad_type` 2 for the garage.
  expect(partsOf(market)).toMatchObject({ type: '3' });
  await text('Post').click();
  await text('My Ads').click();
  await expect(text('A field')).toBeVisible();
  await editAd(page);
  // The edit form of the posted ad has to know the choice, too, or the row that belongs to rented
  // land would be missing.
  await expect(text('monthly')).toBeVisible();
});
