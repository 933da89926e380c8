import { isEmptyObject } from 'es-toolkit/predicate/isEmptyObject';
import { isEqual } from 'es-toolkit/predicate/isEqual';
import { pickBy } from 'es-toolkit/object/pickBy';
import { useEffect } from 'react';
import type { FieldPath, FieldValues, UseFormReturn } from 'react-hook-form';

import { isMistypedDate } from '@/design-system/dates/typedDay';
import type { useKeptDraft } from '@/store/drafts/useKeptDraft';

type KeptForm<Values extends FieldValues> = {
  form: Pick<UseFormReturn<Values>, 'setValue' | 'subscribe' | 'trigger'>;
  draft: Pick<ReturnType<typeof useKeptDraft<Partial<Values>>>, 'keep' | 'drop'>;
  /** The restored draft. Must keep its identity. */
  found: Partial<Values> | undefined;
  /** No draft is kept if only this field has changed. */
  minorField?: FieldPath<Values>;
};

/** Keeps the changes in a bottle form as a draft, and restores those that the service hasn't accepted. */
export function useKeepValues<Values extends FieldValues>({ form, draft, found, minorField }: KeptForm<Values>) {
  const { setValue, subscribe, trigger } = form;

  useEffect(() => {
    for (const [name, value] of Object.entries(found ?? {})) {
      setValue(name as FieldPath<Values>, value as never, { shouldDirty: true });
    }
    // Validates them: an invalid value would go unnoticed once another choice hides its field.
    const names = Object.keys(found ?? {}).filter((name) => name !== 'iBottles');
    if (names.length) void trigger(names as FieldPath<Values>[]);
  }, [found, setValue, trigger]);

  useEffect(
    () =>
      subscribe({
        formState: { values: true },
        callback({ values, defaultValues = {}, dirtyFields = {} }) {
          const starts: Partial<Record<string, unknown>> = defaultValues;
          const isChanged = !isEmptyObject(pickBy(dirtyFields, (_, name) => name !== minorField));
          if (!isChanged) return draft.drop();
          draft.keep(pickBy(values, (value, name) => !isMistypedDate(value) && !isEqual(value, starts[String(name)])));
        },
      }),
    [draft, minorField, subscribe],
  );
}
