import { MIXED_CODE, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';

/** The form's `dirtyFields`. A field with several parts has a flag for each of them. */
export type ChangedFields<Values> = { readonly [Field in keyof Values]?: unknown };

/** Requires every field of a payload, also those without a value, so that none is forgotten. */
export type EachFieldOf<Payload> = { [Field in keyof Required<Payload>]: Payload[Field] };

type Sendable<Value> = Exclude<Value, typeof MULTIPLE_BOTTLE_DEFAULT_VALUE | typeof MIXED_CODE>;

export const isChanged = (flag: unknown): boolean =>
  flag === true || (typeof flag === 'object' && flag !== null && Object.values(flag).some(isChanged));

/** Returns the value of a changed field. Undefined for unchanged ones, and for the placeholders of differing values. */
export const fieldChecker =
  <Values extends object>(changed: ChangedFields<Values>, values: Values) =>
  <Field extends keyof Values>(field: Field): Sendable<Values[Field]> | undefined => {
    const value: unknown = values[field];
    const isMixed = value === MULTIPLE_BOTTLE_DEFAULT_VALUE || value === MIXED_CODE;
    return isChanged(changed[field]) && !isMixed ? (value as Sendable<Values[Field]>) : undefined;
  };
