/*
 * Draws pictures on request instead of reading image files: photos and icons as SVG text, map
 * tiles as PNG bytes. Each scene returns the inside of an 800 by 600 drawing, and one wrapper adds
 * the svg element around it. Colours and details come from generators seeded with the kind and the
 * seed, or with a tile's position. A scene takes its picks from one generator in turn, so a pick
 * that is added or moved may change the details after it.
 */
import { deflateSync, crc32 as zlibCrc32 } from 'node:zlib';
import { swatches } from '../ads/adFields';
import { type Random, seeded } from '../common/random';

const skies = [
  ['#BFE3FF', '#EAF6FF'],
  ['#FFD9B8', '#FFF1E2'],
  ['#C9D6F2', '#F0F3FB'],
  ['#A8D8C8', '#EAF7F1'],
] as const;
const paints = ['#D9363E', '#2F6FDE', '#F4F5F7', '#2B2F38', '#8C96A5', '#1D8A5B', '#F2A516', '#6B4BC9'] as const;
const woods = ['#B9824F', '#8C5A33', '#D8B48A', '#5F4632'] as const;
const walls = ['#F3EBDD', '#E6EEF3', '#EFE6EE', '#E8EFE2'] as const;

/**
 * The last argument is put into the tag as it is, so it must be complete attributes, such as
 * opacity=".5". A transform given there applies to this rectangle alone.
 */
const rect = (x: number, y: number, w: number, h: number, fill: string, r = 0, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${fill}" ${more}/>`;
/**
 * The ellipse is a twelfth as high as it is wide, so it looks flat on the ground: a radius of 310
 * gives a height radius of about 26.
 */
const shadow = (x: number, y: number, rx: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${rx / 12}" fill="#000" opacity=".18"/>`;

/**
 * SVG paints in the order of the text: sky, hills, then ground. The hills reach down to 600, and
 * the ground covers all of them below 380. The sky's rectangle finds its gradient by the id in the
 * same text, so the two must stay together.
 */
const outdoors = (random: Random, ground = '#8F979F') => {
  const [top, bottom] = random.pick(skies);
  const hills = random.pick(['#9BB7A4', '#8FA9C4', '#C2AD8C']);
  return `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
    ${rect(0, 0, 800, 600, 'url(#sky)')}
    <path d="M0 380 ${random.between(90, 180)} ${random.between(180, 260)} 330 340 ${random.between(480, 560)} ${random.between(150, 230)} 800 370V600H0Z" fill="${hills}" opacity=".75"/>
    ${rect(0, 380, 800, 220, ground)}`;
};
/**
 * The floor is a thin layer of black over the wall's colour, so it suits each wall without a
 * colour of its own.
 */
const studio = (random: Random) => {
  const wall = random.pick(walls);
  return `${rect(0, 0, 800, 600, wall)}${rect(0, 430, 800, 170, '#000', 0, 'opacity=".07"')}`;
};
/**
 * Adds a window with a white frame and a wooden floor to the studio. The floor is half
 * transparent, so the wall's colour tints it.
 */
const room = (random: Random) =>
  `${studio(random)}${rect(random.between(60, 120), 80, 190, 210, '#CFE9FF', 6, 'stroke="#fff" stroke-width="14"')}${rect(0, 470, 800, 130, random.pick(woods), 0, 'opacity=".55"')}`;

/** The colour and the drawing of each logo: a nut, a wheel, brackets, mountains, a house, waves, a tree. */
const logos = [
  ['#E07B16', '<path d="M400 150 530 225v150L400 450 270 375V225Z"/><circle cx="400" cy="300" r="50"/>'],
  [
    '#D9363E',
    '<circle cx="400" cy="300" r="135"/><circle cx="400" cy="300" r="30"/><path d="M400 165v60M283 367l52-30M517 367l-52-30"/>',
  ],
  ['#12343B', '<path d="M335 200 235 300l100 100M465 200l100 100-100 100"/>'],
  ['#744BF0', '<path d="M220 410 345 200l75 120 50-70 110 160Z"/>'],
  ['#1D8A5B', '<path d="M250 290 400 165l150 125M290 270v150h220V270M400 420v-80"/>'],
  [
    '#2F6FDE',
    '<path d="M240 230q40-50 80 0t80 0 80 0 80 0M240 310q40-50 80 0t80 0 80 0 80 0M240 390q40-50 80 0t80 0 80 0 80 0"/>',
  ],
  ['#7A5A3C', '<path d="M400 150 500 290h-45l75 100H270l75-100h-45ZM400 390v70"/>'],
] as const;

/**
 * A scene gets the generator and the raw seed and may ignore either. Kinds without an entry are
 * drawn as furniture, so that entry has to stay.
 */
const scenes: Record<string, (random: Random, seed: string) => string> = {
  /** For ads without photos. */
  nothing: () =>
    `${rect(0, 0, 800, 600, '#E6E6E9')}<path d="m270 400 90-110 60 70 40-45 70 85Z" fill="#BABBC6"/><circle cx="470" cy="230" r="28" fill="#BABBC6"/>`,
  /** A seed that ends in a colour's id sets the colour of the car. */
  car(random, seed) {
    // The id must be the third piece between hyphens: a seed like 5-0-x looks up x. With fewer
    // pieces, or an unknown id, the paint is picked at random.
    const paint = swatches[seed.split('-')[2]] ?? random.pick(paints);
    const wheel = (x: number) =>
      `<circle cx="${x}" cy="452" r="52" fill="#1B1D22"/><circle cx="${x}" cy="452" r="30" fill="#C4CAD2"/><circle cx="${x}" cy="452" r="9" fill="#1B1D22"/>`;
    const roof = random.pick([
      'M215 330 300 235h190l105 95Z',
      'M190 330 255 225h280l45 105Z',
      'M230 330 330 250h130l120 80Z',
    ]);
    // The roof is drawn twice, the second time smaller and dark, as the windows. Scaling works
    // from the corner of the picture, so the shift brings the shape back under the roof: the
    // middle at 400 goes to 400 × 0.85 + 62 = 402, and the lower edge at 330 to 328.5.
    return `${outdoors(random)}${shadow(400, 500, 310)}<path d="${roof}" fill="${paint}"/><path d="${roof}" fill="#16263A" transform="translate(62 48) scale(.85)" opacity=".82"/>
      <path d="M110 400q0-62 66-66h420q92 8 96 74v36q0 16-18 16H128q-18 0-18-18Z" fill="${paint}"/>${rect(110, 404, 582, 8, '#fff', 4, 'opacity=".35"')}
      ${rect(660, 372, 30, 22, '#FFF3C4', 8)}${rect(112, 372, 20, 24, '#FF6B5E', 8)}${rect(392, 330, 4, 112, '#000', 0, 'opacity=".18"')}${wheel(228)}${wheel(584)}`;
  },
  part(random) {
    const metal = random.pick(['#AEB7C2', '#7D8794', '#596270']);
    // Twelve teeth, 30 degrees apart, turn around the centre of the disc at 400, 290. Each reaches
    // from 108 to 168 before it is turned, and the disc begins at 140, so the disc, which is drawn
    // later, hides their inner ends.
    const teeth = Array.from({ length: 12 }, (_, i) =>
      rect(378, 108, 44, 60, metal, 8, `transform="rotate(${i * 30} 400 290)"`),
    ).join('');
    return `${studio(random)}${shadow(400, 505, 190)}${teeth}<circle cx="400" cy="290" r="150" fill="${metal}"/><circle cx="400" cy="290" r="104" fill="#fff" opacity=".22"/><circle cx="400" cy="290" r="46" fill="#2B2F38"/>`;
  },
  flat(random) {
    const house = random.pick(['#E7C9A4', '#D9B0A0', '#DDD6C8', '#C8D2DC', '#E3A98E']);
    // Six columns and four rows, counted along each row. Window 8 is in column 2 of row 1, at 235
    // + 2 × 57 = 349 and 130 + 82 = 212. About three in ten are lit. The lowest row ends at 424,
    // above the door at 440.
    const windows = Array.from({ length: 24 }, (_, i) =>
      rect(235 + (i % 6) * 57, 130 + Math.floor(i / 6) * 82, 34, 48, random.chance(0.3) ? '#FFE9A8' : '#5F7F9E', 3),
    ).join('');
    return `${outdoors(random, '#9DB58A')}${rect(210, 95, 380, 410, house, 6)}${rect(210, 95, 380, 14, '#000', 6, 'opacity=".15"')}${windows}${rect(372, 440, 56, 65, '#6B4A34', 4)}
      <circle cx="130" cy="420" r="58" fill="#5E9B62"/>${rect(124, 440, 12, 70, '#7A5A3C')}<circle cx="675" cy="430" r="48" fill="#6FAE6D"/>${rect(670, 450, 10, 60, '#7A5A3C')}`;
  },
  room(random) {
    const sofa = random.pick(['#5C7FA8', '#A8695C', '#6E8F76', '#8B7BA8']);
    // Inside this method, room still means the constant above, since a method's short form doesn't
    // bring its own name into scope. The white layer over the seat makes it lighter than the back,
    // whatever the colour.
    return `${room(random)}${shadow(430, 520, 260)}${rect(200, 330, 460, 110, sofa, 24)}${rect(180, 390, 500, 105, sofa, 26)}${rect(180, 390, 500, 105, '#fff', 26, 'opacity=".12"')}
      ${rect(430, 340, 90, 80, '#F4D58D', 14, 'transform="rotate(8 475 380)"')}${rect(590, 110, 130, 96, random.pick(paints), 4, 'stroke="#fff" stroke-width="10" opacity=".8"')}`;
  },
  house(random) {
    const wall = random.pick(['#F2E3CC', '#E6D2B8', '#DCE3E8']);
    return `${outdoors(random, '#8FB27C')}${rect(190, 280, 420, 220, wall)}<path d="M150 290 400 130l250 160Z" fill="${random.pick(['#A8483A', '#4A5361', '#7A4E36'])}"/>
      ${rect(365, 380, 70, 120, '#6B4A34', 4)}${rect(235, 330, 80, 70, '#7FB2D9', 4, 'stroke="#fff" stroke-width="8"')}${rect(485, 330, 80, 70, '#7FB2D9', 4, 'stroke="#fff" stroke-width="8"')}`;
  },
  phone(random) {
    const body = random.pick(['#22252C', '#DCE0E6', '#3A5A8C', '#7B5EA7', '#E5C8B5']);
    const screen = random.pick(['#2E8EF6', '#FF6B95', '#1D8A5B', '#744BF0']);
    // Body, screen and reflections are in one group, so they tilt together around the middle of
    // the picture, while the shadow stays level.
    return `${studio(random)}${shadow(400, 540, 150)}<g transform="rotate(${random.between(-9, 9)} 400 300)">${rect(290, 70, 220, 460, body, 34)}${rect(303, 84, 194, 432, screen, 24)}
      <circle cx="360" cy="250" r="120" fill="#fff" opacity=".14"/><circle cx="450" cy="370" r="80" fill="#fff" opacity=".12"/>${rect(370, 98, 60, 14, '#111', 7)}</g>`;
  },
  laptop(random) {
    const screen = random.pick(['#2E8EF6', '#F2A516', '#1D8A5B', '#744BF0']);
    return `${room(random)}${shadow(400, 500, 290)}${rect(190, 150, 420, 280, '#3A3F49', 16)}${rect(206, 166, 388, 244, screen, 6)}<path d="M206 340 330 250l90 70 80-60 94 90v60H206Z" fill="#fff" opacity=".25"/>
      <path d="M150 430h500l36 50q4 12-14 12H128q-18 0-14-12Z" fill="#C4CAD2"/>`;
  },
  furniture(random) {
    const wood = random.pick(woods);
    const seat = random.pick(['#5C7FA8', '#A8695C', '#6E8F76', '#E0D6C6']);
    return `${room(random)}${shadow(400, 535, 190)}${rect(270, 120, 260, 230, seat, 40)}${rect(250, 330, 300, 70, seat, 26)}${rect(250, 330, 300, 70, '#000', 26, 'opacity=".12"')}
      ${rect(268, 395, 18, 135, wood, 8)}${rect(514, 395, 18, 135, wood, 8)}`;
  },
  clothes(random) {
    const cloth = random.pick(paints);
    return `${studio(random)}<path d="M400 90q22 0 22 22t-22 26l-210 96h420l-210-96" fill="none" stroke="#8C96A5" stroke-width="10" transform="scale(1 .8) translate(0 20)"/>
      <path d="M300 170 190 250l50 80 50-30v220h220V300l50 30 50-80-110-80q-40 44-100 44t-100-44Z" fill="${cloth}"/><path d="M300 170q40 44 100 44t100-44" fill="none" stroke="#000" stroke-width="8" opacity=".2"/>`;
  },
  pet(random) {
    const fur = random.pick(['#C98B4E', '#8A8F98', '#F1E3CF', '#4A3B32']);
    // The ears come before the head, which covers their lower ends.
    return `${outdoors(random, '#8FB27C')}${shadow(400, 530, 150)}<ellipse cx="400" cy="430" rx="120" ry="100" fill="${fur}"/><path d="M300 250 280 130l90 60Zm200 0 20-120-90 60Z" fill="${fur}"/><circle cx="400" cy="265" r="112" fill="${fur}"/>
      <circle cx="360" cy="250" r="13" fill="#1B1D22"/><circle cx="440" cy="250" r="13" fill="#1B1D22"/><ellipse cx="400" cy="300" rx="46" ry="36" fill="#fff" opacity=".55"/><ellipse cx="400" cy="285" rx="15" ry="11" fill="#1B1D22"/>`;
  },
  tool(random) {
    const paint = random.pick(['#F2A516', '#D9363E', '#1D8A5B', '#2F6FDE']);
    return `${studio(random)}${shadow(400, 520, 210)}${rect(200, 180, 290, 120, paint, 30)}${rect(490, 205, 120, 70, '#4A5361', 10)}${rect(610, 230, 90, 20, '#AEB7C2', 8)}<path d="M250 290h110l-26 190h-110Z" fill="#2B2F38"/>${rect(210, 470, 140, 46, paint, 12)}`;
  },
  job(random) {
    return `${room(random)}${shadow(400, 520, 260)}${rect(170, 370, 460, 26, random.pick(woods), 8)}${rect(200, 396, 18, 130, '#4A5361')}${rect(582, 396, 18, 130, '#4A5361')}${rect(300, 220, 210, 140, '#2B2F38', 10)}${rect(312, 232, 186, 112, random.pick(['#2E8EF6', '#1D8A5B']), 4)}${rect(545, 310, 44, 60, random.pick(paints), 8)}`;
  },
  /** The app cuts off the top and the bottom. */
  banner(random) {
    // The text stands near the middle of the height, where it survives the cut.
    return `${rect(0, 0, 800, 600, random.pick(['#2F6FDE', '#744BF0', '#1D8A5B']))}<circle cx="690" cy="250" r="90" fill="#fff" opacity=".18"/><circle cx="600" cy="360" r="50" fill="#fff" opacity=".12"/>
      <text x="44" y="320" fill="#fff" font-family="sans-serif" font-size="56" font-weight="700">Kelvo Top</text>`;
  },
  /** Consecutive ids get different logos. */
  logo(random, seed) {
    // The remainder keeps the index within the list: with seven logos, seed 9 gets number 2, the
    // brackets. A seed that isn't a number gets the first one.
    const [paint, mark] = logos[(Number(seed) || 0) % logos.length];
    return `${rect(0, 0, 800, 600, paint)}<circle cx="${random.between(100, 700)}" cy="60" r="220" fill="#fff" opacity=".1"/><g fill="none" stroke="#fff" stroke-width="40" stroke-linejoin="round" stroke-linecap="round">${mark}</g>`;
  },
  /** For people without a photo. */
  figure: () =>
    `${rect(0, 0, 800, 600, '#E6E6E9')}<circle cx="400" cy="235" r="95" fill="#BABBC6"/><path d="M200 600q10-220 200-220t200 220Z" fill="#BABBC6"/>`,
  shop: () =>
    `${rect(0, 0, 800, 600, '#E6E6E9')}${rect(260, 300, 280, 170, '#BABBC6')}${rect(430, 350, 70, 120, '#E6E6E9')}${rect(300, 350, 90, 70, '#E6E6E9')}<path d="M265 150h270l45 110q0 50-45 50t-45-45q0 45-45 45t-45-45q0 45-45 45t-45-45q0 45-45 45t-45-50Z" fill="#8F91A0"/>`,
  /** People with odd ids are women. */
  person(random, seed) {
    const skin = random.pick(['#F1C7A5', '#E0A982', '#C98B66']);
    const [wall, clothes] = [random.pick(['#CFE3FF', '#FFE3D3', '#DDF3E4', '#E9E0FF']), random.pick(paints)];
    const hair = random.pick(['#2B1D16', '#5A3A22', '#A35A2A', '#1B1D22']);
    const longHair = `<path d="M275 270q0-145 125-145t125 145v150q0 40-40 40H315q-40 0-40-40Z" fill="${hair}"/>`;
    // Long hair is drawn before the shoulders, neck and face, so it falls behind them; the fringe
    // comes after the face. A seed that isn't a number leaves a remainder of NaN, which counts as
    // false and gives short hair.
    return `${rect(0, 0, 800, 600, wall)}${Number(seed) % 2 ? longHair : ''}<path d="M200 600q10-190 200-190t200 190Z" fill="${clothes}"/>${rect(355, 350, 90, 100, skin, 40)}<circle cx="400" cy="265" r="112" fill="${skin}"/>
      <path d="M285 260q-10-130 115-135t115 135q-40-70-115-70t-115 70Z" fill="${hair}"/><circle cx="362" cy="272" r="9" fill="#1B1D22"/><circle cx="438" cy="272" r="9" fill="#1B1D22"/><path d="M365 320q35 26 70 0" fill="none" stroke="#7A3B2E" stroke-width="8" stroke-linecap="round"/>`;
  },
};

/**
 * The defaults fit the photos; icons pass their own view and size.
 */
const draw = (content: string, view = '0 0 800 600', size = 'width="800" height="600"') =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${view}" ${size}>${content}</svg>`;

/** A drawn photo: `kind` chooses the scene, `seed` its colours and details. */
export const drawPhoto = (kind: string, seed: string) =>
  draw((scenes[kind] ?? scenes.furniture)(seeded(`${kind}${seed}`), seed));

/**
 * Shapes on a grid of 24 by 24, without colours of their own: the group in drawIcon sets stroke
 * and fill. An unknown name is drawn as the star, so that entry must stay.
 */
const icons: Record<string, string> = {
  vehicles:
    '<path d="M3 15v-3l2.5-5h11L20 11l1.5 1v3h-2M8.500 15h7M5 15H3"/><circle cx="6.700" cy="15.500" r="1.800"/><circle cx="17.500" cy="15.500" r="1.800"/>',
  realty: '<path d="M3 11 12 4l9 7M5.500 9.500V20h13V9.500M10 20v-6h4v6"/>',
  electronics: '<rect x="7" y="3" width="10" height="18" rx="2.500"/><path d="M10.500 18h3"/>',
  home: '<path d="M5 11V8a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v3M3 13a2 2 0 0 1 4 0v2h10v-2a2 2 0 0 1 4 0v5H3ZM6 18v2M18 18v2"/>',
  clothing: '<path d="M8 4 3 8l2 4 3-1v9h8v-9l3 1 2-4-5-4q-1.500 2.500-4 2.500T8 4Z"/>',
  jobs: '<rect x="3" y="8" width="18" height="11" rx="2"/><path d="M9 8V5.500h6V8M3 13h18"/>',
  services:
    '<path d="m14.500 6.500 3-3a5 5 0 0 1-6.500 6.500L5 16a2.100 2.100 0 0 0 3 3l6-6a5 5 0 0 0 6.500-6.500l-3 3-2-1Z"/>',
  pets: '<circle cx="7" cy="9" r="1.800"/><circle cx="17" cy="9" r="1.800"/><circle cx="12" cy="6.500" r="1.800"/><path d="M12 11q4 2.500 4.500 6t-4.500 1.500Q7 20.500 7.500 17T12 11Z"/>',
  business: '<path d="M4 20V6l8-3v17M12 9h8v11H3M7 8h2M7 12h2M7 16h2M15 13h2M15 16h2"/>',
  search: '<circle cx="10.500" cy="10.500" r="6"/><path d="m15 15 5 5"/>',
  star: '<path d="m12 4 2.400 5 5.600.7-4.100 3.800 1.100 5.500-5-2.700-5 2.700 1.100-5.500L4 9.700 9.600 9Z"/>',
};

/** A small line drawing, in the colour for light or for dark backgrounds. */
export const drawIcon = (name: string, dark: boolean) =>
  draw(
    `<g fill="none" stroke="${dark ? '#FFFFFF' : '#131315'}" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round">${icons[name] ?? icons.star}</g>`,
    '0 0 24 24',
    'width="24" height="24"',
  );

/**
 * Packs one block of a PNG. The length counts the data alone, but the checksum covers the type as
 * well, so even the empty last block has a checksum.
 */
const chunk = (type: string, data: Buffer) => {
  const named = Buffer.concat([Buffer.from(type), data]);
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  sum.writeUInt32BE(zlibCrc32(named));
  return Buffer.concat([length, named, sum]);
};

/** A plain map tile: land with streets that go on in the next tile, and here and there a river. */
export function drawTile({ z, x, y }: Record<string, string>) {
  const size = 256;
  // Streets that run down depend only on the zoom and x, those that run across only on the zoom
  // and y. Tiles above each other thus share the first kind, and tiles beside each other the
  // second, which is why streets meet at the borders.
  const [column, row] = [seeded(`${z}/x${x}`), seeded(`${z}/y${y}`)];
  // The two ranges keep the streets apart from each other and away from the tile's borders, so no
  // street is cut in half there.
  const upright = [column.between(40, 90), column.between(150, 220)];
  const level = [row.between(40, 90), row.between(150, 220)];
  // At -100 the river lies outside the tile, even with a bend of 14 and half its width of 12. At
  // 120 it stays between 94 and 146, so it never touches a street that runs down.
  const river = column.chance(0.15) ? 120 : -100;
  const isNear = (streets: number[], at: number, distance: number) =>
    streets.some((street) => Math.abs(street - at) < distance);
  // The position in this list is the number written for a pixel: 0 land, 1 street, 2 river, 3 the
  // edge of a street.
  const colours = [
    [242, 239, 233],
    [255, 255, 255],
    [168, 211, 233],
    [221, 216, 206],
  ];
  // Each row starts with an extra byte for its filter. It stays 0, which means none, and shifts
  // the pixels by one: the first pixel of the second row is at 257 + 1 = 258.
  const rows = Buffer.alloc((size + 1) * size);
  for (let top = 0; top < size; top++) {
    // One full wave per tile: the bend is back at 0 at the bottom, so the river goes on smoothly
    // in the tile below.
    const bend = Math.sin((top / size) * 2 * Math.PI) * 14;
    for (let left = 0; left < size; left++) {
      // A street across at 60 covers rows 57 to 63, and its edge adds rows 56 and 64. Streets that
      // run down are two pixels narrower.
      const isStreet = isNear(level, top, 4) || isNear(upright, left, 3);
      const isEdge = isNear(level, top, 5) || isNear(upright, left, 4);
      const isRiver = Math.abs(river + bend - left) < 12;
      // The order matters: streets win over the river and so cross it like bridges, and the river
      // interrupts their edges. The edge's test is also true for the street itself, so it must
      // come after the street's.
      rows[top * (size + 1) + left + 1] = isStreet ? 1 : isRiver ? 2 : isEdge ? 3 : 0;
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  // Eight bits for each pixel, which is an index into the palette; the other three settings are
  // the standard ones, without interlacing.
  header.set([8, 3, 0, 0, 0], 8);
  // The header must come first, and the palette before the pixels that refer to it.
  return Buffer.concat([
    Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(colours.flat())),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
