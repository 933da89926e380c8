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

/** A refusal of one may show under another. */
const place = ['iBottles', 'location', 'bin'] as const;

/** For the controllers of fields that are judged together, as their `rules`: all real rules are in the schema. */
export const linkedFields = {
  purchaseDate: validateAlso('deliveryDate'),
  deliveryDate: validateAlso('purchaseDate'),
  // The delivery can't be before the purchase of the selected bottles.
  iBottles: validateAlso(...place, 'deliveryDate'),
  location: validateAlso(...place),
  bin: validateAlso(...place),
};

type BottleFormOptions<Values extends FieldValues> = Omit<UseFormProps<Values>, 'resolver'> & {
  /** Made of the pieces of `useBottleRules`; fields without a rule can be left out. */
  schema: z.ZodType;
};

/** The state of a form of bottles. Fields are judged at each change, and as the member leaves them. */
export function useBottleForm<Values extends FieldValues>({ schema, ...options }: BottleFormOptions<Values>) {
  'use no memo'; // The form keeps its identity while its state changes.
  const form = useForm<Values>({
    mode: 'all',
    ...options,
    // Raw, since a schema hands on only the fields that it knows.
    resolver: zodResolver(schema as never, undefined, { raw: true }) as unknown as Resolver<Values>,
  });
  // The form's own `isValid` also counts a refusal of the service, which the member may want to try again.
  const { error } = schema.safeParse(useWatch({ control: form.control }));
  const brokenFields = uniq(error?.issues.map(({ path }) => path[0] as FieldPath<Values>) ?? []);
  // Each form has its share of the fields. Those that are alike in several forms know none of them.
  const sharedControl = form.control as unknown as Control<BottleFormValues>;
  return { ...form, brokenFields, keepsRules: !error, sharedControl };
}
