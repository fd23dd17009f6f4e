import { type ReactNode, useState } from 'react';

/** A component in its states, each under a few words that name it. */
export type States = Readonly<Record<string, ReactNode>>;

/** What a file in one of the folders here tells of a component. */
export type Exhibit = {
  states: States;
  /** Of the place that each state gets, in pixels; it is as high as its content unless told otherwise. */
  size?: { width?: number; height?: number };
};

type KeptProps<Value> = { from: Value; children: (value: Value, change: (value: Value) => void) => ReactNode };

/** Keeps the value of a field, as its screen would. */
export const Kept = <Value>({ from, children }: KeptProps<Value>) => {
  const [value, setValue] = useState<Value>(from);
  return children(value, (next) => setValue(() => next));
};

export const nothing = () => {};
