type StringFromValues<Value> = {
  values: readonly (Value | null | undefined)[];
  joinString?: string;
  formatFn?: (value: Value) => string;
};

/** The values in one text, without those that are missing. Equal values are all named. */
export const constructStringFromValues = <Value>({
  values,
  joinString = ', ',
  formatFn = String,
}: StringFromValues<Value>): string =>
  values.flatMap((value) => (value == null || value === '' ? [] : formatFn(value))).join(joinString);
