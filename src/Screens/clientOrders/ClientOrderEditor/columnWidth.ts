/** Answers that stand far apart don't read as one question, nor does a button far from them. */
export const COLUMN_WIDTH = 630;
