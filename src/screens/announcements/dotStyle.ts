const looks = {
  ACTIVE: { size: 8, opacity: 1 },
  INACTIVE: { size: 8, opacity: 0.2 },
  MEDIUM: { size: 5, opacity: 0.2 },
  SMALL: { size: 3, opacity: 0.2 },
};

function getDotKind(idx: number, curPage: number, maxPage: number): keyof typeof looks {
  if (idx === curPage) return 'ACTIVE';
  if (maxPage < 5) return 'INACTIVE';

  // A window of three full dots that moves once the current page leaves the first three.
  const first = Math.max(0, curPage - 2);
  const last = Math.max(2, curPage);
  if (idx >= first && idx <= last) return 'INACTIVE';
  return idx === first - 1 || idx === last + 1 ? 'MEDIUM' : 'SMALL';
}

/** The size and opacity of one page's dot. */
export const getDotStyle = (idx: number, curPage: number, maxPage: number) => looks[getDotKind(idx, curPage, maxPage)];
