// Makes the app's fonts out of the full original: only the letters that the app shows, under its own names. Run it with
// `node scripts/cut-fonts.mjs`.
import { Buffer } from 'node:buffer';
import { copyFile, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';

const original = createRequire(import.meta.url)
  .resolve('@expo-google-fonts/google-sans/package.json')
  .replace('package.json', '');
const target = new URL('../src/img/fonts/', import.meta.url);

const faces = { Regular: '400Regular', Medium: '500Medium', SemiBold: '600SemiBold', Bold: '700Bold' };

const letters = [
  [0x20, 0x7e], // Latin, digits, punctuation
  [0xa0, 0x17f],
  [0x400, 0x45f], // Cyrillic
  [0x531, 0x58f], // Armenian with the dram sign
  [0x2010, 0x203a], // dashes, quotes, dots
  [0x2c6, 0x2dc],
  [0x20ac, 0x20ac], // euro
  [0x20bd, 0x20bd], // rouble
  [0x2116, 0x2116], // numero sign, №
  [0x2122, 0x2122],
  [0x2190, 0x2193], // arrows
  [0x2212, 0x2212], // minus
  [0x2248, 0x2265],
  [0xfb13, 0xfb17], // Armenian ligatures
];
const text = letters
  .flatMap(([first, last]) => Array.from({ length: last - first + 1 }, (_, i) => String.fromCodePoint(first + i)))
  .join('');

for (const [face, folder] of Object.entries(faces)) {
  const font = await readFile(`${original}${folder}/GoogleSans_${folder}.ttf`);
  const cut = await subsetFont(font, text, {
    targetFormat: 'truetype',
    noHinting: true,
    keepFeatures: ['kern', 'mark', 'mkmk', 'ccmp', 'locl', 'liga', 'tnum'],
  });
  const file = `Kelvo-${face}.ttf`;
  await writeFile(new URL(file, target), finish(cut, face));
  console.log(file, cut.length);
}
await copyFile(`${original}LICENSE_FONT`, new URL('LICENSE', target));

function finish(font, face) {
  const tables = readTables(font);
  tables.set('name', makeNames(face));
  measureLetters(tables);
  return writeTables(font, tables);
}

/** Phones find a font by its PostScript name, and its other weights by the family name. */
function makeNames(face) {
  const names = [
    [0, 'Copyright 2025 The Google Sans Project Authors (github.com/googlefonts/googlesans)'],
    [1, 'Kelvo'],
    [2, face],
    [4, `Kelvo ${face}`],
    [6, `Kelvo-${face}`],
    [13, 'SIL Open Font License, Version 1.1'],
  ];
  const texts = names.map(([, name]) => Buffer.from(name, 'utf16le').swap16());
  const head = Buffer.alloc(6 + 12 * names.length);
  head.writeUInt16BE(names.length, 2);
  head.writeUInt16BE(head.length, 4);
  names.forEach(([id], i) => {
    const offset = texts.slice(0, i).reduce((sum, { length }) => sum + length, 0);
    // 3: Windows, 1: Unicode, 0x409: US English
    [3, 1, 0x409, id, texts[i].length, offset].forEach((field, j) => head.writeUInt16BE(field, 6 + 12 * i + 2 * j));
  });
  return Buffer.concat([head, ...texts]);
}

/** Sets the font's highest and lowest point to those of the remaining letters: Android leaves room for both. */
function measureLetters(tables) {
  const [head, loca, glyf] = ['head', 'loca', 'glyf'].map((name) => tables.get(name));
  const isLong = head.readInt16BE(50) === 1;
  const starts = Array.from({ length: loca.length / (isLong ? 4 : 2) }, (_, i) =>
    isLong ? loca.readUInt32BE(4 * i) : 2 * loca.readUInt16BE(2 * i),
  );
  const drawn = starts.filter((start, i) => start < starts[i + 1]);
  head.writeInt16BE(Math.min(...drawn.map((start) => glyf.readInt16BE(start + 4))), 38);
  head.writeInt16BE(Math.max(...drawn.map((start) => glyf.readInt16BE(start + 8))), 42);
}

/** A font's tables by name, in their order. */
function readTables(font) {
  const records = Array.from({ length: font.readUInt16BE(4) }, (_, i) => font.subarray(12 + 16 * i, 28 + 16 * i));
  return new Map(
    records.map((record) => {
      const start = record.readUInt32BE(8);
      return [record.toString('latin1', 0, 4), Buffer.from(font.subarray(start, start + record.readUInt32BE(12)))];
    }),
  );
}

function writeTables(font, tables) {
  // The checksum of the whole font goes here at the end. While it is calculated, this field must be 0.
  tables.get('head').writeUInt32BE(0, 8);

  const directory = Buffer.concat([font.subarray(0, 12), Buffer.alloc(16 * tables.size)]);
  const parts = [directory];
  let offset = directory.length;
  let headStart = 0;
  [...tables].forEach(([name, data], i) => {
    const padded = Buffer.concat([data, Buffer.alloc(-data.length & 3)]);
    const at = 12 + 16 * i;
    directory.write(name, at, 'latin1');
    [sum(padded), offset, data.length].forEach((field, j) => directory.writeUInt32BE(field, at + 4 + 4 * j));
    if (name === 'head') headStart = offset;
    parts.push(padded);
    offset += padded.length;
  });

  const whole = Buffer.concat(parts);
  whole.writeUInt32BE((0xb1b0afba - sum(whole)) >>> 0, headStart + 8);
  return whole;
}

function sum(bytes) {
  let total = 0;
  for (let i = 0; i < bytes.length; i += 4) total = (total + bytes.readUInt32BE(i)) >>> 0;
  return total;
}
