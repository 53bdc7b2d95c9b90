export const DotKind = { ACTIVE: 0, INACTIVE: 1, MEDIUM: 2, SMALL: 3 } as const;
export type DotKind = (typeof DotKind)[keyof typeof DotKind];

const looks = {
  [DotKind.ACTIVE]: { size: 8, opacity: 1 },
  [DotKind.INACTIVE]: { size: 8, opacity: 0.2 },
  [DotKind.MEDIUM]: { size: 5, opacity: 0.2 },
  [DotKind.SMALL]: { size: 3, opacity: 0.2 },
};

function dotKind(idx: number, curPage: number, maxPage: number): DotKind {
  if (idx === curPage) return DotKind.ACTIVE;
  if (maxPage < 5) return DotKind.INACTIVE;

  // A window of three full dots that moves once the current page leaves the first three.
  const first = Math.max(0, curPage - 2);
  const last = Math.max(2, curPage);
  if (idx >= first && idx <= last) return DotKind.INACTIVE;
  return idx === first - 1 || idx === last + 1 ? DotKind.MEDIUM : DotKind.SMALL;
}

/** The size and opacity of one page's dot. */
export const getDotStyle = (idx: number, curPage: number, maxPage: number) => looks[dotKind(idx, curPage, maxPage)];
