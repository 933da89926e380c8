import { zodResolver } from '@hookform/resolvers/zod';
import { uniq } from 'es-toolkit/array/uniq';
import {
  useForm,
  useWatch,
  type Control,
  type FieldPath,
  type FieldValues,
  type Resolver,
  type UseFormProps,
} from 'react-hook-form';
import type { z } from 'zod';

import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';

/** The cast is needed because not every form has all of the fields. */
const validateAlso = (...fields: (keyof BottleFormValues)[]) => ({ deps: fields as never[] });

/** `location` may also show the service's errors for the others. Validating all three clears them on any change. */
const place = ['iBottles', 'location', 'bin'] as const;

/** `rules` for the controllers of fields that are validated together. The actual rules are in the schema. */
export const linkedFields = {
  purchaseDate: validateAlso('deliveryDate'),
  deliveryDate: validateAlso('purchaseDate'),
  // The delivery can't be before the purchase of the selected bottles.
  iBottles: validateAlso(...place, 'deliveryDate'),
  location: validateAlso(...place),
  bin: validateAlso(...place),
};

type BottleFormOptions<Values extends FieldValues> = Omit<UseFormProps<Values>, 'resolver'> & {
  /** Built from `useBottleRules`. Fields without a rule can be omitted. */
  schema: z.ZodType;
};

/** `useForm` for bottle forms. Validates fields on change and on blur. */
export function useBottleForm<Values extends FieldValues>({ schema, ...options }: BottleFormOptions<Values>) {
  'use no memo'; // The form keeps its identity while its state changes.
  const form = useForm<Values>({
    mode: 'all',
    ...options,
    // `raw`, because a schema drops the fields that it doesn't know.
    resolver: zodResolver(schema as never, undefined, { raw: true }) as unknown as Resolver<Values>,
  });
  // The form's own `isValid` also counts errors of the service, after which the member may want to retry.
  const { error } = schema.safeParse(useWatch({ control: form.control }));
  const brokenFields = uniq(error?.issues.map(({ path }) => path[0] as FieldPath<Values>) ?? []);
  // For the field components that several forms share. Each form has only some of these fields.
  const sharedControl = form.control as unknown as Control<BottleFormValues>;
  return { ...form, brokenFields, satisfiesRules: !error, sharedControl };
}
