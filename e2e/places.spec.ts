/*
 * Tests the pickers for cities and addresses, the map they use, and the map that belongs to an ad.
 * Most tests open a section of the `/kit` page, press the button that opens a picker, act in it,
 * and then compare the "Handed back:" text with the value that should come out. Plans on `market`
 * delay, hold, change or drop replies, which lets a test decide what the app knows at a given
 * moment. A plan has to be made before the step that sends its request, and a wait for a reply has
 * to begin before that step, too.
 */
import type { Page } from '@playwright/test';
import { createGate } from '../test/createGate';
import { answerTo, expect, openApp, test } from './fixtures';
import { back, button } from './seen';

/**
 * The text holds the returned value as JSON, or "nothing yet" as long as no picker has returned
 * anything. The latter is how tests see that an unchanged address was not handed back.
 */
const handedBack = (page: Page) => page.getByText('Handed back:').filter({ visible: true });
const street = (page: Page) => page.getByPlaceholder('Enter street name');
const building = (page: Page) => page.getByPlaceholder('Enter house number');

/**
 * Leaflet gives a tile this class once its picture has loaded, so a visible one means that the map
 * is drawn and can be moved.
 */
const mapPicture = (page: Page) => page.locator('.leaflet-tile-loaded').first();
/**
 * Asks for the address at a position on the map. The address picker sends it when it opens and
 * after the map has been moved.
 */
const ADDRESS = 'Location/getAddressDetailsByCoordinates';

async function openSection(page: Page, name: string, opener?: string) {
  await openApp(page, { path: `/kit#${name}` });
  if (opener) await button(page, opener).click();
}

/**
 * Moves the map by `x` and `y` pixels. The picture follows the mouse, so a positive `x` brings the
 * west into view and lowers the longitude of the centre, and a negative one raises it.
 */
async function dragMap(page: Page, x: number, y: number) {
  const box = await page.locator('.leaflet-container').filter({ visible: true }).last().boundingBox();
  if (!box) throw new Error('There is no map');
  const [left, top] = [box.x + box.width / 3, box.y + box.height / 3];
  await page.mouse.move(left, top);
  await page.mouse.down();
  // Sends several moves in between, as a real drag does, instead of one jump to the end.
  await page.mouse.move(left + x, top + y, { steps: 5 });
  // Pauses before the release: otherwise the map would glide on.
  await page.waitForTimeout(150);
  await page.mouse.up();
}

test('a map can be zoomed and moved, and reports its position and the pressed marker', async ({ page }) => {
  await openSection(page, 'Map');
  const state = page.getByText('Marker:');
  await expect(mapPicture(page)).toBeVisible();
  await button(page, '+').click();
  await expect(state).toContainText('40.1811 44.5136 0.0300');
  await dragMap(page, 100, 0);
  // Dragged 100 pixels to the right, the centre goes west from 44.5136 to 44.50…, while the
  // latitude stays, since `y` is 0.
  await expect(state).toContainText(/40\.1811 44\.50\d\d 0\.0300/);
  await button(page, '−').click();
  // The last number doubles when the map zooms out by one step, from 0.0300 to 0.0600. It halves
  // again below, when the box shrinks to half its size at the same zoom.
  await expect(state).toContainText(/40\.1811 44\.50\d\d 0\.0600/);
  // After a resize, the map keeps its centre.
  await page.locator('.leaflet-container').evaluate((box) => Object.assign(box.style, { width: '50%', height: '50%' }));
  await expect(state).toContainText(/40\.1811 44\.50\d\d 0\.0300/);

  await page.getByText('85,000').click();
  await expect(state).toContainText('Marker: $ 85,000');
  // A press near the corner, away from the marker, clears the selection.
  await page.locator('.leaflet-container').click({ position: { x: 20, y: 20 } });
  await expect(state).toContainText('Marker: none');
});

// Each row has the word for the test's title and the steps that set the map in motion and close it
// at once. `as const` keeps the rows as pairs; otherwise both names would get the mixed type of
// text and function.
for (const [how, moveAndLeave] of [
  [
    'zooms',
    async (page: Page) => {
      // The wheel acts on what is under the mouse, so the test has to hover over the map before it
      // calls this.
      await page.mouse.wheel(0, -200);
      await page.keyboard.press('Escape');
    },
  ],
  [
    'glides',
    async (page: Page) => {
      await page.mouse.down();
      // There is no pause after these moves, unlike in `dragMap`: the map must still have speed
      // when it is released, or it wouldn't glide.
      await page.mouse.move(250, 500, { steps: 4 });
      // Releases the map and closes it in one task, before it begins to glide. Closing it later would stop the glide.
      await page.evaluate(() => {
        document.dispatchEvent(new MouseEvent('mouseup', { clientX: 250, clientY: 500, bubbles: true }));
        window.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }));
      });
    },
  ],
] as const) {
  test(`closing a map while it still ${how} causes no error`, async ({ page }) => {
    await openSection(page, 'Map');
    await expect(mapPicture(page)).toBeVisible();
    await page.locator('.leaflet-container').hover();
    await moveAndLeave(page);
    await expect(page.locator('.leaflet-container')).toHaveCount(0);
    // Leaves time for a late step of the animation to run after the map is gone. Without it, the
    // test would be over before such an error could appear.
    await page.waitForTimeout(500);
  });
}

const address = { address: 'Abovyan 12, Yerevan', latitude: 40.1811, longitude: 44.5136 };

// The first two rows differ only in `addr_radius`: null leads to a pin, and 0.5 to a circle around
// the same point. The third has no address but a city, which is drawn as an outline. `about` is
// the text of the button that opens the map.
for (const { known, place, mark, about } of [
  { known: 'an address', place: { ...address, addr_radius: null }, mark: 'a pin', about: address.address },
  {
    known: 'an approximate address',
    place: { ...address, addr_radius: 0.5 },
    mark: 'a circle',
    about: address.address,
  },
  { known: 'a city only', place: { address: '', location: 'Gyumri' }, mark: 'an outline', about: 'Gyumri' },
])
  test(`the map of an ad with ${known} shows ${mark}`, async ({ page, market }) => {
    // Lays these fields over the usual answer, so the rest of the ad stays as it is. This has to
    // happen before the ad is opened.
    market.plan({ method: 'Item/getInfo', merge: place });
    await openApp(page, { path: '/item/1005' });
    await button(page, about).click();
    const pin = page.locator('.leaflet-marker-icon svg').filter({ visible: true });
    if (mark === 'a pin') {
      await pin.click();
      await expect(page.locator('.leaflet-popup')).toHaveText(about);
    } else {
      // Leaflet draws a circle and an outline alike as one path in this pane, so the same check
      // serves both. The absence of a pin tells them from the first case.
      await expect(page.locator('.leaflet-overlay-pane path')).toHaveCount(1);
      await expect(pin).toHaveCount(0);
    }
  });

test('the sheet marks the chosen city, finds cities by name, and returns the pressed one', async ({ page, market }) => {
  const reply = createGate();
  // Holds back the first list until the gate opens, so the loading state is sure to last long
  // enough to be seen.
  market.plan({ method: 'Location/getList', times: 1, until: reply.opened });
  await openSection(page, 'Locations', 'One city');
  await expect(page.getByRole('progressbar').filter({ visible: true })).toBeVisible();
  reply.open();
  const search = page.getByPlaceholder('Search...').filter({ visible: true });
  await search.click();
  // "Kapan" doesn't contain "syun", so the search must look at more than the city's own name. The
  // capitals in the next search show that case doesn't matter.
  await search.fill('syun');
  await expect(page.getByText('Kapan')).toBeVisible();
  await search.fill('GORI');
  await expect(page.getByText('Kapan')).toBeHidden();
  await page.getByText('Goris').click();
  await expect(handedBack(page)).toHaveText('Handed back: ["Goris",602]');

  await button(page, 'One city').click();
  await expect(page.getByRole('button', { name: 'Goris' })).toHaveAttribute('aria-pressed', 'true');
});

test('several cities can be chosen one by one or by region', async ({ page }) => {
  await openSection(page, 'Locations', 'Several cities');
  const box = (name: string) => page.getByRole('checkbox', { name });
  await box('Kotayk').click();
  await button(page, 'Kotayk').click();
  // Ticking the region has ticked its cities. Taking one of them out below also clears the
  // region's tick, and the two that are left are returned one by one instead of as a region.
  await expect(box('Hrazdan')).toBeChecked();
  await box('Hrazdan').click();
  await expect(box('Kotayk')).not.toBeChecked();
  await button(page, 'Save').click();
  await expect(handedBack(page)).toHaveText('Handed back: [["Abovyan",201],["Tsaghkadzor",203]]');
});

test('above the limit, the city chosen first drops out; a whole region can be chosen, too', async ({ page }) => {
  await openSection(page, 'Locations', 'Up to two places on a page');
  await button(page, 'Yerevan').click();
  // Three choices for two places: the third pushes out Kentron, the earliest, so Arabkir and
  // Shengavit are left.
  for (const city of ['Kentron', 'Arabkir', 'Shengavit']) await page.getByRole('checkbox', { name: city }).click();
  await page.getByText('Select', { exact: true }).click();
  await expect(handedBack(page)).toHaveText('Handed back: [["Arabkir",102],["Shengavit",106]]');

  await button(page, 'Up to two places on a page').click();
  // A whole region replaces the two cities from before, and is returned as a single pair with its
  // own id.
  await page.getByRole('radio', { name: 'Lori' }).click();
  await page.getByText('Select', { exact: true }).click();
  await expect(handedBack(page)).toHaveText('Handed back: [["Lori",4]]');
});

test('addresses are suggested once typing pauses, and returned with their position', async ({ page, market }) => {
  // Slows down the request for the position, so that "Save" is pressed before it is known.
  market.plan({ method: 'Location/getAddressDetails', delay: 800 });
  await openSection(page, 'Locations', 'Address');
  await street(page).focus();
  // Typed letter by letter, but inside the page: from here, a slow machine would add pauses.
  await page.evaluate(() => [...'terya'].forEach((letter) => document.execCommand('insertText', false, letter)));
  await page.getByText('Teryan Street, Kentron').click();
  const typed = market.requests('Location/getAutocompletePlaces');
  // Five letters led to a single request with the whole word, so nothing was asked while letters
  // were still coming in.
  expect(typed.map(({ query }) => query.input)).toEqual(['terya']);

  // "Save" waits for the address's position.
  await button(page, 'Save').click();
  await expect(handedBack(page)).toHaveText(/\["Teryan Street, Kentron",\{"lat":40\.\d+,"long":44\.\d+\},""\]/);
});

test('the map moves to the device’s position, and names the address there', async ({ page, context }) => {
  // Permission and position are set before the page asks for them. Without the permission, the
  // browser would refuse to tell where the device is.
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 40.1811, longitude: 44.5157 });
  await openSection(page, 'Locations', 'Address');
  await button(page, 'Location').click();
  await expect(street(page)).toHaveValue('Abovyan Street 12, Kentron');
});

test('an address that the server can’t find is refused', async ({ page, market }) => {
  market.plan({ method: 'Location/getAddressDetails', answer: { address: '' } });
  await openSection(page, 'Locations', 'Address');
  await street(page).fill('terya');
  await page.getByText('Teryan Street, Kentron').click();
  await expect(page.getByText('Invalid address selected. Please check and try again.')).toBeVisible();
  // The field is emptied, so the refused address can't be saved afterwards.
  await expect(street(page)).toHaveValue('');
});

test('the map names the street and house under its pin; an unchanged address isn’t returned', async ({
  page,
  market,
}) => {
  await openSection(page, 'Locations', 'Street and building');
  await expect(street(page)).toHaveValue('Abovyan Street');
  await expect(building(page)).toHaveValue('12');
  // Whatever the map does as it opens should have happened by then. None of it may count as a
  // change, so "Save" has nothing to return.
  await page.waitForTimeout(300);
  await page.getByText('Save', { exact: true }).click();
  await expect(handedBack(page)).toHaveText('Handed back: nothing yet');

  await button(page, 'Street and building').click();
  await expect(mapPicture(page)).toBeVisible();
  // The reply for the first position comes after that for the second.
  const reply = createGate();
  // Holds back the reply for the first drag only; the request of the second one is answered as
  // usual.
  market.plan({ method: ADDRESS, times: 1, until: reply.opened });
  // Starts to listen before the drag, so that the reply can't be missed. It is awaited further
  // down, once the gate is open.
  const late = answerTo(page, ADDRESS);
  const asked = market.requests().length;
  await dragMap(page, 60, 0);
  // The first request must be out before the second drag. Otherwise the gate could hold back the
  // wrong one.
  await expect.poll(() => market.requests().length).toBeGreaterThan(asked);
  await dragMap(page, -200, 0);
  // Moving the map 200 pixels to the left leads east, to higher house numbers. An empty field
  // counts as 0 here, so the poll goes on until there is a real number.
  await expect.poll(async () => Number(await building(page).inputValue())).toBeGreaterThan(12);
  const found = await building(page).inputValue();
  reply.open();
  await late;
  // The late reply belongs to a position that the pin has left, so it must not replace the newer
  // number.
  await expect(building(page)).toHaveValue(found);

  // Finds the picture of the pin by its size, then goes up to its parent, which carries the
  // opacity.
  const pin = page.locator('svg[width="30"][height="40"]').locator('..');
  await expect(pin).toHaveCSS('opacity', '1');
  await building(page).fill('999');
  // The map doesn't know this number, so the house under the pin isn't handed back.
  await expect(pin).toHaveCSS('opacity', '0.4');
  await page.getByText('Save', { exact: true }).click();
  await expect(handedBack(page)).toHaveText('Handed back: ["Abovyan Street",{"long":"","lat":""},"999"]');
});

test('a suggested house number is returned with its position', async ({ page }) => {
  await openSection(page, 'Locations', 'Street and building');
  await expect(building(page)).toHaveValue('12');
  await building(page).fill('2');
  // Needs the exact text, as "24" could also be part of a longer one. Unlike the unknown "999"
  // above, a suggested number comes with coordinates.
  await page.getByText('24', { exact: true }).click();
  await button(page, 'Save').click();
  await expect(handedBack(page)).toHaveText(/\["Abovyan Street",\{"lat":40\.\d+,"long":44\.\d+\},"24"\]/);
});

test('a pin where the map knows no street keeps its place under the name that people type', async ({
  page,
  market,
}) => {
  await openSection(page, 'Locations', 'Street and building');
  await expect(mapPicture(page)).toBeVisible();
  // Planned after the map has opened, so the address at the start is still found and only later
  // positions have none.
  market.plan({ method: ADDRESS, answer: {} });
  await dragMap(page, 60, 0);
  await expect(street(page)).toHaveValue('');
  // The suggestions hide the map. It opens again where the pin was.
  await street(page).fill('Abov');
  await expect(page.getByText('Abovyan Street')).toBeVisible();
  await street(page).fill('Our mill');
  await expect(mapPicture(page)).toBeVisible();
  await button(page, 'Save').click();
  // The longitude has to lie between 44.510 and 44.515, so the place comes from the pin and not
  // from the typed name.
  await expect(handedBack(page)).toHaveText(/\["Our mill",\{"lat":40\.\d+,"long":44\.51[0-4]\d+\},""\]/);
});

test('"Save" waits for the address under the pin, and stays if that gets lost', async ({ page, market }) => {
  await openSection(page, 'Locations', 'Street and building');
  await expect(mapPicture(page)).toBeVisible();
  const reply = createGate();
  // The request first waits at the gate and then gets lost. In between, the test can see that
  // "Save" is waiting.
  market.plan({ method: ADDRESS, times: 1, until: reply.opened, drop: true });
  await dragMap(page, 60, 0);
  await button(page, 'Save').click();
  await expect(page.getByRole('progressbar').filter({ visible: true })).toBeVisible();
  reply.open();
  await button(page, 'Close').click();
  // The move brought no new address, so the former one still stands. Saving it counts as unchanged
  // and returns nothing.
  await expect(building(page)).toHaveValue('12');
  await button(page, 'Save').click();
  await expect(handedBack(page)).toHaveText('Handed back: nothing yet');
});

test('people can leave the address page while "Save" waits', async ({ page, market }) => {
  const loading = page.getByRole('progressbar').filter({ visible: true });
  await openSection(page, 'Locations', 'Street and building');
  await expect(mapPicture(page)).toBeVisible();
  // Nothing ever opens this gate, so "Save" would have to wait until the request times out.
  market.plan({ method: ADDRESS, until: createGate().opened });
  await dragMap(page, 60, 0);
  await button(page, 'Save').click();
  await expect(loading).toBeVisible();
  await back(page);
  await expect(handedBack(page)).toHaveText('Handed back: nothing yet');
  // Back ends the wait; the request itself would time out only after ten seconds.
  await expect(loading).toBeHidden({ timeout: 5000 });
});

test('a lost connection at the start leaves the address as it was', async ({ page, market }) => {
  market.plan({ method: ADDRESS, drop: true });
  const answer = answerTo(page, ADDRESS);
  await openSection(page, 'Locations', 'Street and building');
  // Checks the fields after the reply has been lost; before that, they would hold the old address
  // in any case.
  await answer;
  await expect(street(page)).toHaveValue('Abovyan Street');
  await page.getByText('Save', { exact: true }).click();
  await expect(handedBack(page)).toHaveText('Handed back: nothing yet');
});
