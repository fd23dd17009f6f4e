/** Bounds of the window width in logical pixels, included in the range. */
export type Query = { readonly minWidth?: number; readonly maxWidth?: number };
export type QueryMap = Readonly<Record<string, Query>>;

/** Styles (or plain values) by query name; `common` lies under all of them, `default` stands in where none matches. */
export type StyleSets<Value> = {
  readonly [Name in 'common' | 'default' | 'sm' | 'md' | 'lg' | 'xlg' | 'xxlg' | 'mobile' | 'desktop']?: Value;
};

export type QueryResult<Queries extends QueryMap = QueryMap> = { readonly [Name in keyof Queries]: boolean } & {
  /** The styles for the current width laid over each other, or the one plain value. The same sets give the same record. */
  readonly select: <Value>(sets: StyleSets<Value>) => Value;
};

/** The two halves of the width lie under the finer ranges, whatever the order in the map. */
const isHalf = (name: string) => name === 'mobile' || name === 'desktop';

const merge = (sets: Readonly<Record<string, unknown>>, matching: readonly string[]) => {
  const named = matching.filter((name) => Object.hasOwn(sets, name));
  const chosen = ['common', ...(named.length > 0 ? named : ['default'])]
    .filter((name) => Object.hasOwn(sets, name))
    .map((name) => sets[name]);
  const last = chosen.at(-1);
  return chosen.some((value) => typeof value === 'object' && value !== null) ? Object.assign({}, ...chosen) : last;
};

const evaluate = (queries: QueryMap, width: number): QueryResult => {
  // A scaled window may be 767.5 wide, which would fall between two ranges.
  const whole = Math.floor(width);
  const matches = ({ minWidth = 0, maxWidth = Number.POSITIVE_INFINITY }: Query) =>
    whole >= minWidth && whole <= maxWidth;
  const names = Object.keys(queries);
  const flags = Object.fromEntries(names.map((name) => [name, matches(queries[name] ?? {})]));
  const matching = names
    .filter((name) => flags[name])
    .sort((one, other) => Number(isHalf(other)) - Number(isHalf(one)));
  const selected = new WeakMap<object, unknown>();
  const select = (sets: object) => {
    if (!selected.has(sets)) selected.set(sets, merge(sets as Record<string, unknown>, matching));
    return selected.get(sets);
  };
  return { ...flags, select } as unknown as QueryResult;
};

type Known = { width: number; result: QueryResult; byMatches: Map<string, QueryResult> };
const known = new WeakMap<QueryMap, Known>();

/**
 * The result for a width. It stays the same object for as long as the same queries match, so that whoever draws by it
 * draws again only when a range is left.
 */
export const queryResultAt = <Queries extends QueryMap>(queries: Queries, width: number): QueryResult<Queries> => {
  const entry = known.get(queries);
  if (entry?.width === width) return entry.result as QueryResult<Queries>;
  const fresh = evaluate(queries, width);
  const matches = Object.keys(queries)
    .filter((name) => fresh[name])
    .join();
  const byMatches = entry?.byMatches ?? new Map<string, QueryResult>();
  const result = byMatches.get(matches) ?? fresh;
  byMatches.set(matches, result);
  known.set(queries, { width, result, byMatches });
  return result as QueryResult<Queries>;
};
