import type { FieldPath, FieldValues, UseFormReturn } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { parseErrorResponse } from '@/api/client/refusals';
import type { RequestError } from '@/api/client/handleResponse';
import type { ErrorResponseBody } from '@/api/records/error';
import type { BottleState } from '@/constants/bottles';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { store, useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  general: { defaultMessage: 'Sorry, there was an issue processing your request!', id: 'PPYVvEuG' },
});

type RefusedForm<Values extends FieldValues> = Pick<UseFormReturn<Values>, 'getValues' | 'setError' | 'setValue'>;

type ShowRefusal<Values extends FieldValues> = {
  form: RefusedForm<Values>;
  /** Where the member sees what the service says about a parameter. Hidden fields don't belong here. */
  fields: { [parameter: string]: FieldPath<Values> | undefined };
  /** Of the bottles that the form's `iBottles` may hold. */
  states?: readonly BottleState[];
  /** For what no field can show; else the form's root error tells it. */
  onUnplaced?: () => void;
};

/** Gives the function that tells the member why the service refused their form, or that it gave no answer. */
export function useShowRefusal<Values extends FieldValues>({ form, fields, states, onUnplaced }: ShowRefusal<Values>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();

  /** Bottles that were drunk, moved on or deleted elsewhere would be refused again. */
  const dropChangedBottles = async () => {
    const outcome = await dispatch(fetchBottlesThunk());
    const name = 'iBottles' as FieldPath<Values>;
    const ids: number[] | undefined = form.getValues(name);
    if (!ids || !fetchBottlesThunk.fulfilled.match(outcome)) return;
    const left = selectCellarBottlesByIds(store.getState(), ids)
      .filter(({ bottleState }) => !states || states.includes(bottleState))
      .map(({ iBottle }) => iBottle);
    if (left.length < ids.length) form.setValue(name, left as never);
  };

  return (failure: unknown) => {
    const pairs = parseErrorResponse((failure as RequestError).data as ErrorResponseBody);
    const placed = pairs.flatMap(([parameter, message]) => {
      const field = fields[parameter];
      return field ? [{ field, message }] : [];
    });
    placed.forEach(({ field, message }) => form.setError(field, { type: 'manual', message }));
    if (!placed.length) {
      if (onUnplaced) onUnplaced();
      else form.setError('root', { type: 'manual', message: formatMessage(messages.general) });
    }
    if (pairs.some(([parameter]) => parameter === 'inventory')) void dropChangedBottles();
  };
}
