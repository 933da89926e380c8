import { MIXED_CODE, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';

/** The form's own record of the fields that the member changed. One made of parts has a flag for each of them. */
export type ChangedFields<Values> = { readonly [Field in keyof Values]?: unknown };

/** Names also the fields of a request that have no value, so that none is forgotten. */
export type EachFieldOf<Payload> = { [Field in keyof Required<Payload>]: Payload[Field] };

type Sendable<Value> = Exclude<Value, typeof MULTIPLE_BOTTLE_DEFAULT_VALUE | typeof MIXED_CODE>;

export const isChanged = (flag: unknown): boolean =>
  flag === true || (typeof flag === 'object' && flag !== null && Object.values(flag).some(isChanged));

/** Reads what an edit sends of a form: fields that the member changed, and never a sign that the bottles differ. */
export const fieldChecker =
  <Values extends object>(changed: ChangedFields<Values>, values: Values) =>
  <Field extends keyof Values>(field: Field): Sendable<Values[Field]> | undefined => {
    const value: unknown = values[field];
    const isMixed = value === MULTIPLE_BOTTLE_DEFAULT_VALUE || value === MIXED_CODE;
    return isChanged(changed[field]) && !isMixed ? (value as Sendable<Values[Field]>) : undefined;
  };
