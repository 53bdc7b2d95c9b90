/*
 * Drives the app as two people at once, `page` for one and `otherPage` for the other, with both
 * reading and changing the same `market`. Each test removes something on one side, an ad from sale
 * or a conversation from a list, and then checks both sides. The order of steps matters: a change
 * has to show where it was made before the other person's screen is opened, or that screen could
 * load the earlier state.
 */
import type { Page } from '@playwright/test';
import { createGate } from '../test/createGate';
import { expect, openApp, test } from './fixtures';
import { back, button, words } from './seen';
import { deleteConversation, openAsBuyer, openOwnAds, saveForBuyer } from './ways';

// What one person removes, and what another one still sees of it.

const field = (page: Page) => page.getByPlaceholder('Type your message...');

/**
 * Sends within a conversation that is already open, and returns once the text shows there, so that
 * callers can turn to the other person's page.
 */
async function reply(page: Page, text: string) {
  await field(page).fill(text);
  await button(page, 'Send').click();
  await expect(words(page, text)).toBeVisible();
}

/**
 * Starts from a page with a "Message" button, such as that of an ad or a user. It goes back only
 * after the confirmation, so leaving can't overtake the sending.
 */
async function writeFirst(page: Page, text: string) {
  await button(page, 'Message').click();
  await page.getByLabel('Your Message').filter({ visible: true }).fill(text);
  await button(page, 'Send').click();
  await expect(words(page, /Your message was sent/)).toBeVisible();
  await back(page);
}

test('people who saved an ad or wrote about it keep it while it is off sale', async ({ page, otherPage, market }) => {
  const ad = saveForBuyer(market, { user_note: 'Ask about the tires' });
  const [title] = ad.title;
  await openAsBuyer(page, `/item/${ad.id}`);
  // Removing and saving an ad again keeps its note.
  const heart = button(page, /^(Add to|Remove from) Favorites$/).first();
  // The ad starts out saved, so the first click removes it and the second one saves it again.
  // `heart` matches both labels and therefore still finds the button after its name has changed.
  for (const turned of ['Add to Favorites', 'Remove from Favorites']) {
    await heart.click();
    await expect(heart).toHaveAccessibleName(turned);
  }
  await writeFirst(page, 'Is it free?');

  await openOwnAds(otherPage);
  await button(otherPage, 'Options').first().click();
  await button(otherPage, 'Deactivate').last().click();
  // The same locator is resolved anew for each click: the second click goes to whichever
  // "Deactivate" is last once the first one has taken effect.
  await button(otherPage, 'Deactivate').last().click();
  // The count is part of the button's name, so this click waits until the list of inactive ads has
  // grown to 3. Only then does the buyer's side load the ad.
  await button(otherPage, 'Inactive  3').click();
  await openAsBuyer(page, `/item/${ad.id}`);
  await expect(words(page, 'This Ad has been removed from publication.')).toBeVisible();
  await openAsBuyer(page, '/messages');
  await expect(words(page, title)).toBeVisible();
  await words(page, 'Is it free?').click();
  // Being off sale shows as a struck-through title in the conversation. The same line is clicked
  // near the end of the test, when it has to lead to the ad again.
  await expect(words(page, `${title}, `)).toHaveCSS('text-decoration-line', 'line-through');
  await openAsBuyer(page, '/saved-items');
  // A saved ad that is off sale must still be found by its category, not only in the unfiltered
  // list.
  await button(page, 'All categories').click();
  await page.getByRole('radio', { name: 'Vehicles' }).click();
  await expect(words(page, 'Ask about the tires')).toBeVisible();
  // The similar ads are of any year, since no other Tavra City is from 2009.
  await button(page, 'Similar Ads').click();
  await expect(words(page, /^Tavra City, /).first()).toBeVisible();
  await button(page, 'Filters').click();
  await page.getByRole('combobox', { name: /^Category/ }).click();
  await expect(button(page, 'Cars').last()).toHaveAttribute('aria-pressed', 'true');

  await button(otherPage, 'Activate').first().click();
  await expect(words(otherPage, 'Activate your ad')).toBeInViewport();
  await button(otherPage, 'Activate').last().click();
  await expect(words(otherPage, 'Your Ad was successfully activated.')).toBeVisible();
  await openAsBuyer(page, '/saved-items');
  await expect(words(page, 'Ask about the tires')).toBeVisible();
  // Similar ads are offered in place of one that is off sale, so the button has to go once the ad
  // is active again.
  await expect(button(page, 'Similar Ads')).toHaveCount(0);
  // The history shows the ad as it was at the last visit.
  await button(page, 'History').click();
  await words(page, title).last().click();
  await expect(words(page, 'Description')).toBeVisible();
  await openAsBuyer(page, '/messages');
  await words(page, 'Is it free?').click();
  await words(page, `${title}, `).click();
  await expect(button(page, 'Call')).toBeVisible();
});

test('a conversation that one person has deleted comes back with the next message, without the old ones', async ({
  page,
  otherPage,
  market,
}) => {
  const tab = page.getByRole('tab', { name: /Messages/ });
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await expect(tab).toHaveText('2');
  await words(page, 'Yes, after six').click();
  await deleteConversation(page);
  await expect(words(page, 'Ararat Auto')).toBeVisible();
  await expect(words(page, 'Yes, after six')).toHaveCount(0);

  await openAsBuyer(otherPage, '/messages');
  await words(otherPage, 'Yes, after six').click();
  // Deleting is one-sided: the other person still has the whole conversation and can write in it.
  await expect(words(otherPage, 'Barev, can I come today?')).toBeVisible();
  await reply(otherPage, 'Are you coming?');

  await page.getByRole('tab', { name: 'Home' }).click();
  await tab.click();
  await expect(tab).toHaveText('3');
  // The cached conversation isn't shown either.
  const answer = createGate();
  // Holds back the conversation's content. With the message field visible and no reply yet,
  // anything shown could only come from what the app kept, and the deleted messages must not be in
  // it. The check is repeated after the reply.
  market.plan({ method: 'Message/getInfo', times: 1, until: answer.opened });
  await words(page, 'Are you coming?').click();
  await expect(field(page)).toBeVisible();
  await expect(words(page, 'Yes, after six')).toHaveCount(0);
  answer.open();
  await expect(words(page, 'Are you coming?')).toBeVisible();
  await expect(words(page, 'Yes, after six')).toHaveCount(0);
});

test('a new message about the same ad continues the conversation; one from the seller’s page starts another', async ({
  page,
  otherPage,
  market,
}) => {
  const conversation = market.state().conversations.find(({ sid }) => sid === 'c2');
  await openApp(page, { path: '/messages', signedInAs: 'private' });
  await words(page, 'Да, немного').click();
  await deleteConversation(page);
  await expect(words(page, 'Да, немного')).toHaveCount(0);
  // The first message is sent from the page of the ad that the deleted conversation was about, the
  // second from a user's page, where no ad is involved.
  await openApp(page, { path: `/item/${conversation?.adId}`, signedInAs: 'private' });
  await writeFirst(page, 'Is it still there?');
  await openApp(page, { path: '/user/3', signedInAs: 'private' });
  await button(page, 'Contact Information').click();
  await writeFirst(page, 'Are you open today?');

  await openApp(otherPage, { path: '/messages', signedInAs: 'business' });
  await words(otherPage, 'Is it still there?').click();
  await expect(words(otherPage, 'Ani Sargsyan').last()).toBeVisible();
  await expect(words(otherPage, 'Interested in the ad')).toBeVisible();
  await expect(words(otherPage, 'Да, немного')).toBeVisible();
  await back(otherPage);
  await words(otherPage, 'Are you open today?').click();
  await expect(words(otherPage, 'Ani Sargsyan').last()).toBeVisible();
  // One pattern covers both the mention of the ad and the old message, so a count of 0 rules out
  // either of them in the second conversation.
  await expect(words(otherPage, /Interested in the ad|Да, немного/)).toHaveCount(0);
});
