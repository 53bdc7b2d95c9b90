/**
 * Runs what the bundle starts, each step in a task of its own, so that requests leave between them. Not within the
 * bundle's own run: packages throw and catch a few errors as they load, and there each makes the browser read the whole
 * bundle again, to tell where it happened.
 */
export const runInTurn = (...steps: (() => void)[]) => steps.forEach((step) => setTimeout(step));
