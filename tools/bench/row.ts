import type { Stage } from './stage';

/** `total` is told beside the value, which alone is held against the limit. */
export type Measured = { value: number; total?: number };

type Measure = (stage: Stage) => Promise<Measured>;

export type Row = {
  what: string;
  unit: 'мс' | 'КБ';
  measure: Measure;
  /** What the figure is compared with. */
  references?: { [text in string]: Measure };
  /** The greatest value that is good. It may follow from the first reference. */
  limit?: number | ((reference: number) => number);
  /** The middle one of so many tries counts; 3 unless told. */
  tries?: number;
};

const files = import.meta.glob<{ default: Row }>('./rows/*.ts', { eager: true });

/** Each file in `rows` is a row, named as the file is. */
export const rows = Object.entries(files).map(([file, { default: row }]) => ({
  name: file.replace(/.*\/|\.ts$/g, ''),
  ...row,
}));
