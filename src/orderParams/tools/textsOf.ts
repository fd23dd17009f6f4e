/** A text for each value, but for the values in `Without`, which have none. */
export type TextsOf<Value extends PropertyKey, Without extends Value = never> = {
  readonly [Named in Exclude<Value, Without>]: string;
} & { readonly [Nameless in Without]?: undefined };
