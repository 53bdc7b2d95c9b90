export type KeyedList<Row extends { id: string | number }> = {
  ids: Row['id'][];
  items: Record<string, Row>;
};

export const buildDataForItems = <Row extends { id: string | number }>({ list }: { list: Row[] }): KeyedList<Row> => ({
  ids: list.map(({ id }) => id),
  items: Object.fromEntries(list.map((row) => [row.id, row])),
});
