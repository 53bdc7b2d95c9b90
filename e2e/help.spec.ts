/*
 * Tests the help pages and the message to the support, both reached from the Profile tab. The
 * first test reads a topic after a failed request and again in another language. The second goes
 * through the refusals of the message form before it sends a message that is accepted, and
 * compares the recorded post with what was entered. Its photos are drawn in the page, with a side
 * that decides whether they are within the size limit.
 */
import type { Page } from '@playwright/test';
import { expect, openApp, test } from './fixtures';
import { button } from './seen';

const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).filter({ visible: true });

const openSettings = async (page: Page, start: Parameters<typeof openApp>[1] = {}) => {
  await openApp(page, start);
  await page.getByRole('tab', { name: 'Profile' }).click();
};

test('help pages open from their index, in the chosen language', async ({ page, market }) => {
  // Fails the first request for a topic, so that "Try again" gets the normal reply.
  market.plan({ method: 'Help/getTopic', times: 1, status: 500 });
  await openSettings(page);
  await button(page, 'Help').click();
  await button(page, 'Safe deals').click();
  await button(page, 'Try again').click();
  await expect(text(page, 'Meet in a public place.')).toBeVisible();
  await button(page, 'Back').click();
  await expect(text(page, 'Selling and buying')).toBeVisible();
  await button(page, 'Back').click();

  // The same topic was just read in English, so it must now be loaded in Russian and not shown
  // from an earlier reply.
  await button(page, /^Language/).click();
  await page.getByRole('radio', { name: 'Русский' }).click();
  await button(page, 'Помощь').click();
  await button(page, 'Безопасные сделки').click();
  await expect(text(page, 'Встречайтесь в людном месте.')).toBeVisible();
});

/** A photo of random noise, which stays large when compressed. */
const takePhoto = (page: Page, side: number) =>
  page.evaluate((size) => {
    const draw = (width: number) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height: width });
      return { canvas, context: canvas.getContext('2d')! };
    };
    const tile = draw(64);
    // Each pixel has four bytes. Every fourth is the opacity and stays at 255; the others are
    // random, which JPEG can hardly compress.
    const noise = new Uint8ClampedArray(64 * 64 * 4).map((_, i) => (i % 4 === 3 ? 255 : Math.random() * 255));
    tile.context.putImageData(new ImageData(noise, 64), 0, 0);
    const { canvas, context } = draw(size);
    // Repeats the tile of 64 × 64 pixels over the whole photo, so only 16,384 bytes of noise are
    // made for any size.
    context.fillStyle = context.createPattern(tile.canvas, 'repeat')!;
    context.fillRect(0, 0, size, size);
    return canvas.toDataURL('image/jpeg', 0.95).split(',')[1];
  }, side);

/**
 * Chooses `count` copies of one photo at once, with names from 0.jpg on. The small default side
 * keeps them far from the size limit.
 */
async function attach(page: Page, count: number, side = 40) {
  const buffer = Buffer.from(await takePhoto(page, side), 'base64');
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Attach an image').click();
  await button(page, 'Choose from Library').click();
  const photos = Array.from({ length: count }, (_, i) => ({ name: `${i}.jpg`, mimeType: 'image/jpeg', buffer }));
  await (await chooser).setFiles(photos);
}

test('a message to the support is sent with its photos, and confirmed', async ({ page, market }) => {
  const photos = button(page, 'Delete');
  // Texts are listed by their value and files by their type, so a photo reads as "image/jpeg" in
  // the comparison below.
  const messages = () =>
    market
      .requests()
      .filter(({ method, verb }) => method === 'Help/contactSupport' && verb === 'POST')
      .map(({ parts }) => Object.fromEntries(parts.map((part) => [part.name, part.value ?? part.type])));
  await openSettings(page, { signedInAs: 'private' });
  await button(page, 'Settings').click();
  const writeToUs = page.getByRole('link', { name: 'Write to us' }).filter({ visible: true });
  await writeToUs.click();
  await expect(page.getByText(/reference number/)).toBeVisible();

  await button(page, 'Send').click();
  const line = text(page, 'Message - Please write a message.');
  await expect(line).toBeVisible();
  await page.getByRole('textbox', { name: 'Message' }).fill('Where is my ad?');
  await expect(line).toBeHidden();

  await attach(page, 3);
  await expect(photos).toHaveCount(3);
  // Three photos are there and seven more are chosen, but five is the limit: two are added and the
  // rest dropped.
  await attach(page, 7);
  await expect(photos).toHaveCount(5);
  await expect(button(page, 'Attach an image')).toBeDisabled();
  for (const left of [4, 3]) {
    await photos.first().click();
    await expect(photos).toHaveCount(left);
  }

  await attach(page, 1, 2400);
  await expect(page.getByText(/^The image exceeds the size limit/)).toBeVisible();
  await button(page, 'Send').click();
  // The photo that is too large was added last. Deleting it must take its error away, too.
  await photos.last().click();
  await expect(page.getByText(/^The image exceeds the size limit/)).toBeHidden();
  // "Send" was pressed twice by now, but there is one post: a message with a refused photo isn't
  // sent.
  expect(messages()).toHaveLength(1);

  // "Send" waits for the photo that is still being compressed.
  await attach(page, 1, 1200);
  await button(page, 'Send').click();
  await expect(page.getByText('Thank you for your message.\nWe answer within a day.')).toBeVisible();
  const jpeg = 'image/jpeg';
  // The second post. Its four photos are the three that were left and the new one, numbered from 0
  // without gaps although others were deleted in between.
  expect(messages()[1]).toEqual({
    _form_confirm: '0',
    form0_form_visited: '1',
    _form_action: 'Send',
    subject: '1',
    email: 'ani@kelvo.example',
    message: 'Where is my ad?',
    __upload__attachment0: jpeg,
    __upload__attachment1: jpeg,
    __upload__attachment2: jpeg,
    __upload__attachment3: jpeg,
  });
  await button(page, 'Close').click();
  await expect(writeToUs).toBeVisible();
});
