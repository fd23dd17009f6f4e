import type { Frame } from '../Modal/anchor';

export const ROW_HEIGHT = 48;
const MOST_ROWS = 4;
/** Of a list without rows: it may be waiting for them. */
const EMPTY_HEIGHT = 170;

export const listHeight = (rows: number) => Math.min(rows, MOST_ROWS) * ROW_HEIGHT || EMPTY_HEIGHT;

/** Where the list stands in the window: under its field, or above it where there is more room. */
export const listFrame = (field: Frame, height: number, windowHeight: number): Frame => {
  const roomBelow = windowHeight - field.y - field.height;
  const { x, width } = field;
  if (roomBelow >= height || roomBelow >= field.y) {
    return { x, width, y: field.y + field.height, height: Math.min(height, roomBelow) };
  }
  const y = Math.max(0, field.y - height);
  return { x, width, y, height: field.y - y };
};
