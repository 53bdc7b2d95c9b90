/** A suggestion for the search bar. A search that somebody typed is kept as {q, c: "-1"}. */
export type SearchEntry = {
  type?: number;
  label?: string;
  value?: string;
  q?: string;
  sub?: string;
  id?: number | string;
  c?: number | string;
  bid?: number | string;
  sid?: number | string;
  img?: string;
  m_img?: string;
  norec?: boolean | number;
};
