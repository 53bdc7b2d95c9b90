// Draws the files of the app's icons: `node modules/launcher-icon/art/draw.mjs`. Needs Chromium.
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';

const here = dirname(fileURLToPath(import.meta.url));
const root = join(here, '../../..');
const resources = 'modules/launcher-icon/android/src/main/res';

/** The logo: a K whose arms form the corner of a price tag. */
const mark = (colour, dot = colour) => `
  <g fill="none" stroke="${colour}" stroke-width="13" stroke-linecap="round" stroke-linejoin="round">
    <path d="M33 26v48"/><path d="M69 27 47 50l22 23"/>
  </g><circle cx="70" cy="50" r="5" fill="${dot}"/>`;

/**
 * Three full-width strokes, turned by 0, 60 and 120 degrees, make six arms, each with a V near its
 * tip. This and the shapes below share the order x, y, r, colour, which `drawGround` and `moveIn`
 * rely on.
 */
const flake = (x, y, r, colour = '#fff', opacity = 0.85) =>
  `<g transform="translate(${x} ${y})" stroke="${colour}" stroke-width="${r / 5}" stroke-linecap="round" opacity="${opacity}">${[
    0, 60, 120,
  ]
    .map(
      (turn) =>
        `<path transform="rotate(${turn})" d="M0 ${-r}V${r}M${-r / 3} ${-r * 0.8} 0 ${-r / 2}l${r / 3} ${-r * 0.3}M${-r / 3} ${r * 0.8} 0 ${r / 2}l${r / 3} ${r * 0.3}"/>`,
    )
    .join('')}</g>`;
const star = (x, y, r, colour) =>
  `<path transform="translate(${x} ${y}) scale(${r})" fill="${colour}" d="M0-1 .24-.31 .95-.31 .38 .12 .59 .81 0 .4-.59 .81-.38 .12-.95-.31-.24-.31Z"/>`;
const heart = (x, y, r, colour) =>
  `<path transform="translate(${x} ${y}) scale(${r})" fill="${colour}" d="M0 .9C-1.3 0-1-.9-.5-.9-.2-.9 0-.6 0-.5 0-.6 .2-.9 .5-.9 1-.9 1.3 0 0 .9Z"/>`;
/**
 * Five petals stand 72 degrees apart. With r = 10 each spans 1 to 11 from the centre, so the
 * flower reaches slightly past `r`, and the disc of radius 2.8 covers the inner ends.
 */
const flower = (x, y, r, colour) =>
  `<g transform="translate(${x} ${y})">${[0, 72, 144, 216, 288]
    .map(
      (turn) =>
        `<ellipse transform="rotate(${turn})" cy="${-r * 0.6}" rx="${r * 0.38}" ry="${r * 0.5}" fill="${colour}"/>`,
    )
    .join('')}<circle r="${r * 0.28}" fill="#FFBD00"/></g>`;
/**
 * The rectangle spans -25 to 125 to fill the larger view of the adaptive layers too. The gradient
 * runs from 0 to 100 and keeps its end colours beyond that.
 */
const ground = ([from, to]) =>
  `<defs><linearGradient id="g" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="100"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect x="-25" y="-25" width="150" height="150" fill="url(#g)"/>`;
const snow = '<path d="M-25 88 0 86c16-8 30-5 48-2s34-4 52-1l25 2v40H-25Z" fill="#fff"/>';
const fir = (x, y, r, colour) =>
  `<path transform="translate(${x} ${y}) scale(${r})" fill="${colour}" d="M0-1 .45-.35H.22L.6.2H.3L.75.8H-.75L-.3.2H-.6L-.22-.35H-.45Z"/>`;

const DEFAULT = { colours: ['#2E96FF', '#006BEC'], mark: mark('#fff') };

/** The seasonal icons. `corners` are decorations: shape, centre, radius and colour. */
const seasonal = {
  NYKelvo: {
    colours: ['#123C8C', '#071C4A'],
    corners: [
      [flake, 18, 20, 8],
      [flake, 84, 16, 6],
      [flake, 87, 80, 7],
    ],
    mark: mark('#fff'),
  },
  NYKelvo1: {
    colours: ['#E52732', '#A90F1A'],
    corners: [
      [flake, 16, 18, 7],
      [flake, 85, 24, 6],
    ],
    foot: snow,
    mark: mark('#fff', '#FFBD00'),
  },
  NYKelvo2: {
    colours: ['#0B7A45', '#064B2C'],
    corners: [
      [star, 83, 18, 9, '#FFBD00'],
      [star, 16, 80, 5, '#FFBD00'],
    ],
    mark: mark('#fff', '#FF4C56'),
  },
  NYKelvo3: {
    colours: ['#7FC4FF', '#2E8EF6'],
    corners: [
      [fir, 16, 78, 13, '#0B7A45'],
      [fir, 88, 80, 11, '#0B7A45'],
    ],
    foot: snow,
    mark: mark('#fff'),
  },
  NYKelvo4: {
    colours: ['#2B1B57', '#120A2B'],
    corners: [
      [star, 16, 16, 5, '#FFBD00'],
      [star, 86, 14, 4, '#fff'],
      [star, 88, 86, 5, '#FFBD00'],
      [star, 14, 84, 3, '#fff'],
    ],
    mark: mark('#FFBD00'),
  },
  NYKelvo5: {
    colours: ['#FFFFFF', '#DFEEFF'],
    corners: [
      [flake, 17, 18, 7, '#1189FC'],
      [flake, 86, 82, 7, '#1189FC'],
    ],
    mark: mark('#0078F9', '#F83843'),
  },
  ValentineKelvo: {
    colours: ['#FF6B95', '#F0306A'],
    corners: [
      [heart, 82, 20, 10, '#fff'],
      [heart, 15, 82, 6, '#FFC2D4'],
    ],
    mark: mark('#fff'),
  },
  WomenKelvo: {
    colours: ['#B097FF', '#744BF0'],
    corners: [
      [flower, 83, 19, 12, '#fff'],
      [flower, 16, 82, 9, '#FFD9EC'],
    ],
    mark: mark('#fff'),
  },
};

/**
 * Later parts cover earlier ones, so the foot comes after the corners: the snow hides the bottoms
 * of the firs. An icon without corners or foot, like `DEFAULT`, gets the ground alone.
 */
const drawGround = ({ colours, corners = [], foot = '' }) =>
  ground(colours) + corners.map(([shape, ...look]) => shape(...look)).join('') + foot;
const drawWhole = (icon) => drawGround(icon) + icon.mark;

/** The view box of an adaptive icon's layers, which are larger than any launcher's mask. */
const layer = '-25 -25 150 150';
/**
 * Same centre as `layer`, but 182 units wide instead of 150, so the mark comes out at about 82% of
 * the size it has there.
 */
const layerOfSmallerMark = '-41 -41 182 182';
const joinLayers = (name) => `<?xml version="1.0" encoding="utf-8"?>
<adaptive-icon xmlns:android="http://schemas.android.com/apk/res/android">
    <background android:drawable="@mipmap/${name}_background"/>
    <foreground android:drawable="@mipmap/${name}_foreground"/>
</adaptive-icon>
`;
/** Moves a corner's decoration inwards and makes it smaller, since some masks are round. */
const moveIn = ([shape, x, y, r, ...colour]) => {
  const size = 0.7 * r;
  // Scales the distance from the centre so that the outer edge ends 46 units away. A flake at 18,
  // 20 with r = 8 gets size 5.6 and way 40.4 / 43.9 = 0.92, and lands near 20.5, 22.4. A
  // decoration must not be centred on 50, 50, where the distance is zero.
  const way = (46 - size) / Math.hypot(x - 50, y - 50);
  return [shape, 50 + way * (x - 50), 50 + way * (y - 50), size, ...colour];
};

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM || '/usr/bin/chromium' });
const page = await browser.newPage();
function write(file, content) {
  const path = join(root, file);
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, content);
}
/**
 * The viewport has exactly the size of the drawing, so the screenshot is the finished image.
 * `omitBackground` keeps unpainted parts transparent, which the marks without a ground need. The
 * calls share one page, so each must be awaited before the next.
 */
async function draw(svg, size, file, view = '0 0 100 100') {
  await page.setViewportSize({ width: size, height: size });
  await page.setContent(
    `<body style="margin:0"><svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}" width="${size}" height="${size}" style="display:block">${svg}</svg>`,
  );
  write(file, await page.screenshot({ omitBackground: true }));
}

await draw(drawWhole(DEFAULT), 1024, 'src/img/app/icon.png');
await draw(DEFAULT.mark, 432, 'src/img/app/adaptive_icon.png', layer);
// A view of 72 units instead of 100 trims the empty border around the mark.
await draw(DEFAULT.mark, 312, 'src/img/white_logo.png', '14 14 72 72');
for (const [name, icon] of Object.entries(seasonal)) {
  // Android resource names allow no capitals. `withLauncherIcons.js` derives the same name for its
  // aliases, so `NYKelvo1` must become `icon_nykelvo1` in both places.
  const resource = `icon_${name.toLowerCase()}`;
  const android = `${resources}/mipmap-xxxhdpi/${resource}`;
  // Only the adaptive background gets the moved corners; the whole icons further down are drawn
  // with the original ones.
  const layered = { ...icon, corners: icon.corners.map(moveIn) };
  write(`${resources}/mipmap-anydpi-v26/${resource}.xml`, joinLayers(resource));
  // 432 pixels are the 108 dp of an adaptive layer at four pixels per dp.
  await draw(drawGround(layered), 432, `${android}_background.png`, layer);
  await draw(icon.mark, 432, `${android}_foreground.png`, layerOfSmallerMark);
  // Android 7 has no adaptive icons.
  await draw(drawWhole(icon), 192, `${android}.png`);
  // The name keeps its capitals here, since iOS looks the file up by the base name given in the
  // Info.plist.
  await draw(drawWhole(icon), 120, `modules/launcher-icon/ios/icons/${name}@2x.png`);
  await draw(drawWhole(icon), 180, `modules/launcher-icon/ios/icons/${name}@3x.png`);
}
await browser.close();
