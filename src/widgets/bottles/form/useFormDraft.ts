import { isEmptyObject } from 'es-toolkit/predicate/isEmptyObject';
import { isEqual } from 'es-toolkit/predicate/isEqual';
import { pickBy } from 'es-toolkit/object/pickBy';
import { useEffect } from 'react';
import type { FieldPath, FieldValues, UseFormReturn } from 'react-hook-form';

import { isInvalidDate } from '@/design-system/dates/dateInput';
import type { useSavedDraft } from '@/store/drafts/useSavedDraft';

type FormDraftOptions<Values extends FieldValues> = {
  form: Pick<UseFormReturn<Values>, 'setValue' | 'subscribe' | 'trigger'>;
  draft: Pick<ReturnType<typeof useSavedDraft<Partial<Values>>>, 'save' | 'discard'>;
  /** The restored draft. Must keep its identity. */
  restored: Partial<Values> | undefined;
  /** No draft is kept if only this field has changed. */
  minorField?: FieldPath<Values>;
};

/** Keeps the changes in a bottle form as a draft, and restores those that the service hasn't accepted. */
export function useFormDraft<Values extends FieldValues>({
  form,
  draft,
  restored,
  minorField,
}: FormDraftOptions<Values>) {
  const { setValue, subscribe, trigger } = form;

  useEffect(() => {
    for (const [name, value] of Object.entries(restored ?? {})) {
      setValue(name as FieldPath<Values>, value as never, { shouldDirty: true });
    }
    // Validates them: an invalid value would go unnoticed once another choice hides its field.
    const names = Object.keys(restored ?? {}).filter((name) => name !== 'iBottles');
    if (names.length) void trigger(names as FieldPath<Values>[]);
  }, [restored, setValue, trigger]);

  useEffect(
    () =>
      subscribe({
        formState: { values: true },
        callback({ values, defaultValues = {}, dirtyFields = {} }) {
          const starts: Partial<Record<string, unknown>> = defaultValues;
          const isChanged = !isEmptyObject(pickBy(dirtyFields, (_, name) => name !== minorField));
          if (!isChanged) return draft.discard();
          draft.save(pickBy(values, (value, name) => !isInvalidDate(value) && !isEqual(value, starts[String(name)])));
        },
      }),
    [draft, minorField, subscribe],
  );
}
