import type { Measured, Row } from './row';

type MeasuredRow = Row & { name: string; own: Measured; compared: [text: string, measured: Measured][] };

const round = (value: number) =>
  value.toLocaleString('ru-RU', { maximumSignificantDigits: value < 100 ? 2 : 3, useGrouping: false });

const toCells = ({ name, what, unit, own, compared, limit: given }: MeasuredRow) => {
  const limit = typeof given === 'function' ? given(compared[0]?.[1].value ?? Number.NaN) : given;
  const format = ({ value, total }: Measured) =>
    `${round(value)} ${unit}${total === undefined ? '' : ` (всего ${round(total)})`}`;
  return [
    name,
    what,
    format(own),
    compared.map(([text, measured]) => `${text}: ${format(measured)}`).join('; '),
    limit === undefined ? '' : `до ${round(limit)} ${unit}`,
    limit === undefined ? '' : own.value <= limit ? 'да' : 'нет',
  ];
};

export const printTable = (rows: MeasuredRow[]) => {
  const lines = [['', '', 'Страница', 'Для сравнения', 'Цель', 'Достигнута'], ...rows.map(toCells)];
  const widthOf = (column: number) => Math.max(...lines.map((cells) => cells[column]?.length ?? 0));
  for (const cells of lines) console.log(cells.map((cell, column) => cell.padEnd(widthOf(column))).join('  '));
};
