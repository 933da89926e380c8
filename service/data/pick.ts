/** The numbered value, counted round and round. */
export const pick = <Value>(values: readonly Value[], number: number) => values[number % values.length] as Value;
