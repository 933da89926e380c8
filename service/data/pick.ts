/** Wraps around at the end of the list. */
export const pick = <Value>(values: readonly Value[], number: number) => values[number % values.length] as Value;
