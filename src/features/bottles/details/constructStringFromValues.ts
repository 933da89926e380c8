type StringFromValues<Value> = {
  values: readonly (Value | null | undefined)[];
  joinString?: string;
  formatFn?: (value: Value) => string;
};

/** Joins the values, without missing ones. Keeps duplicates. */
export const constructStringFromValues = <Value>({
  values,
  joinString = ', ',
  formatFn = String,
}: StringFromValues<Value>): string =>
  values.flatMap((value) => (value == null || value === '' ? [] : formatFn(value))).join(joinString);
