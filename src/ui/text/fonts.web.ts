import { useEffect, useState } from 'react';
import bold from '@/img/fonts/Kelvo-Bold.ttf';
import medium from '@/img/fonts/Kelvo-Medium.ttf';
import regular from '@/img/fonts/Kelvo-Regular.ttf';
import semiBold from '@/img/fonts/Kelvo-SemiBold.ttf';
import { FIRST_PAUSE, waitForConnection } from '@/platform/waitForConnection.web';
import { whenIdle } from '@/platform/whenIdle';

const LONGEST_WAIT = 1000;

const faces = [
  { family: 'Kelvo-Regular', weight: '400', address: regular },
  { family: 'Kelvo-Medium', weight: '500', address: medium },
  { family: 'Kelvo-SemiBold', weight: '600', address: semiBold },
  { family: 'Kelvo-Bold', weight: '700', address: bold },
];

let started: Promise<void> | undefined;
let hasEnded = false;

/**
 * A browser never retries a font whose file failed to load, so a new `FontFace` replaces it. If people block fonts this
 * fails each time, so the pauses grow.
 */
async function add(makeFace: () => FontFace) {
  const first = makeFace();
  document.fonts.add(first);
  let face = first;
  let pause = FIRST_PAUSE;
  while (!(await face.loaded.catch(() => undefined))) {
    const isOnlineAgain = await waitForConnection(pause);
    pause = isOnlineAgain ? FIRST_PAUSE : pause * 2;
    face = makeFace();
    face.load().catch(() => {});
  }
  if (face === first) return;
  document.fonts.delete(first);
  document.fonts.add(face);
}

/** Each family also contains the heavier fonts, so that `fontWeight` picks a real one. */
function start() {
  for (const { family, weight } of faces) {
    for (const face of faces.filter((other) => other.weight >= weight)) {
      add(() => new FontFace(family, `url(${face.address})`, { weight: face.weight, display: 'swap' }));
    }
  }
  const first = ['500 15px Kelvo-Medium', '400 15px Kelvo-Regular'].map((font) => document.fonts.load(font));
  return Promise.allSettled(first).then(() => {
    hasEnded = true;
    void loadOthers();
  });
}

/** Loads the other fonts ahead: otherwise the first text in one of them would start in a fallback font. */
async function loadOthers() {
  await whenIdle();
  document.fonts.forEach((face) => face.load().catch(() => {}));
}

/** Loads the fonts of the first screen while the app starts. */
export function loadFonts() {
  started ??= start();
}

/** True once text can be drawn: with the font, or on a slow connection without it at first. */
export function useKelvoFonts() {
  const [isReady, setIsReady] = useState(hasEnded);

  useEffect(() => {
    const finish = () => setIsReady(true);
    loadFonts();
    started?.then(finish);
    const timer = setTimeout(finish, LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, []);

  return isReady;
}
