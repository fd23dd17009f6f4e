import { afterAll, beforeAll, expect, inject, it } from 'vitest';
import { entries } from '../tools/sweep/entries';
import { visitPlainly } from '../tools/sweep/plain';
import { openStage, type Stage } from '../tools/sweep/stage';

let stage: Stage;

beforeAll(async () => {
  stage = await openStage(inject('builtPage'));
});

afterAll(() => stage?.close());

it.concurrent.each(entries)('$name opens without a fault', { timeout: 180_000 }, async (entry) => {
  const { findings } = await visitPlainly(stage, entry, 390);
  expect(findings).toEqual([]);
});
