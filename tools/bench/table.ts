type Figure = [text: string, value: number];

type Row = {
  what: string;
  unit: string;
  own: number;
  references: Figure[];
  /** The greatest value that is good. */
  limit?: number;
};

const format = (value: number, unit: string) =>
  `${value.toLocaleString('ru-RU', { maximumSignificantDigits: value < 100 ? 2 : 3 })} ${unit}`;

const toCells = ({ what, unit, own, references, limit }: Row) => [
  what,
  format(own, unit),
  references.map(([text, value]) => `${text}: ${format(value, unit)}`).join('; '),
  limit === undefined ? '' : `до ${format(limit, unit)}`,
  limit === undefined ? '' : own <= limit ? 'да' : 'нет',
];

export const printTable = (rows: Row[]) => {
  const lines = [['', 'Страница', 'Для сравнения', 'Цель', 'Достигнута'], ...rows.map(toCells)];
  const widthOf = (column: number) => Math.max(...lines.map((cells) => cells[column]?.length ?? 0));
  for (const cells of lines) console.log(cells.map((cell, column) => cell.padEnd(widthOf(column))).join('  '));
};
