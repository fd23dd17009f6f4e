/*
 * Reduces single fields of a record to the expected kind, with null for the rest.
 */
import { valueIsArrayAndHasLength, valueIsNumber, valueIsString } from '../../tools/values';

// A card holds a value that can be shown, or null.

export const keptText = (value: string | null | undefined) => (valueIsString(value) ? value : null);

export const keptNumber = (value: number | null | undefined) => (valueIsNumber(value) ? value : null);

/**
 * Tests the type, not the truth, so false stays false.
 */
export const keptBoolean = (value: boolean | null | undefined) => (typeof value === 'boolean' ? value : null);

/**
 * An empty list becomes null too, so readers need one check.
 */
export const keptList = <Item, Card>(items: readonly Item[] | null | undefined, toCard: (item: Item) => Card) =>
  valueIsArrayAndHasLength(items) ? items.map((item) => toCard(item)) : null;
