/*
 * Runs the chosen measurements one after another on a single shared stage and prints them as one
 * table at the end. Each row is measured several times together with its references, and the
 * median stands for the result.
 */
import { type Measured, type Row, rows } from './row';
import { openStage, type Stage } from './stage';
import { printTable } from './table';

const median = (values: Measured[]) => {
  // Three values give index 1, the middle one; four give index 2, the higher of the two in the
  // middle. The whole record is returned, so its other fields belong to the same run.
  const middle = values.toSorted((one, other) => one.value - other.value)[values.length >> 1];
  if (!middle) throw new Error('Ничего не измерено');
  return middle;
};

const measureRow = async (stage: Stage, { measure, references = {}, tries = 3 }: Row) => {
  const measureOne = async (one: Row['measure']) => {
    const values: Measured[] = [];
    for (let run = 0; run < tries; run++) {
      values.push(await one(stage));
      // Comes after each run, the last one too, so the next measurement begins on a cleared stage.
      await stage.clear();
    }
    return median(values);
  };
  const own = await measureOne(measure);
  const compared: [text: string, measured: Measured][] = [];
  // Awaited one by one, so that references don't compete with each other for the processor.
  for (const [text, reference] of Object.entries(references)) compared.push([text, await measureOne(reference)]);
  return { own, compared };
};

/** Measures the rows of the given names, or all. Gives the exit code. */
export const bench = async (names: string[]) => {
  // Checked before the stage is opened: one wrong name ends the command with code 1 and nothing is
  // measured.
  const unknown = names.filter((name) => !rows.some((row) => row.name === name));
  if (unknown.length) {
    console.error(`Нет измерения ${unknown.join(', ')}. Есть: ${rows.map(({ name }) => name).join(', ')}`);
    return 1;
  }
  const stage = await openStage();
  try {
    const measured = [];
    // No names means all rows. The order is that of `rows`, not that of the names.
    const chosen = rows.filter(({ name }) => !names.length || names.includes(name));
    for (const [position, row] of chosen.entries()) {
      console.log(`${position + 1} из ${chosen.length}: ${row.name} …`);
      measured.push({ ...row, ...(await measureRow(stage, row)) });
    }
    printTable(measured);
  } finally {
    // Runs after a failed measurement as well; the error then goes on to the caller, and no table
    // is printed.
    await stage.close();
  }
  return 0;
};
