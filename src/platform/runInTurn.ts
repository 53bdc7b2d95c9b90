/** Runs what the bundle starts. A phone expects all of it to be done when the bundle has run. */
export const runInTurn = (...steps: (() => void)[]) => steps.forEach((step) => step());
