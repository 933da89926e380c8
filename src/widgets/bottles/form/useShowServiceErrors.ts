import { uniq } from 'es-toolkit/array/uniq';
import type { FieldPath, FieldValues, UseFormReturn } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { parseErrorResponse } from '@/api/client/refusals';
import type { RequestError } from '@/api/client/handleResponse';
import type { BottleState } from '@/constants/bottles';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { messages as formMessages } from './messages';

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
  /** The form shows its root error, which tells what no field can show. */
  hasRootError?: boolean;
};

/**
 * Gives the function that tells the member why the service refused their form, or that it gave no answer. Who has left the
 * form hears at least that nothing was saved.
 */
export function useShowServiceErrors<Values extends FieldValues>({
  form,
  fields,
  states,
  hasRootError,
}: ShowRefusal<Values>) {
  const { formatMessage } = useIntl();
  const { sendFailure } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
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
    const { data, isUnclear } = failure as RequestError;
    // The service may refuse a retry because the change was made. With other bottles, the next one would change those too.
    if (isUnclear) return sendFailure(formMessages.mayBeSaved);
    const pairs = parseErrorResponse(data);
    const placed = pairs.flatMap(([parameter, message]) => {
      const field = fields[parameter];
      return field ? [{ field, message }] : [];
    });
    const showErrors = () => {
      // Several parameters can share a field.
      for (const { field } of placed) {
        const texts = placed.flatMap((other) => (other.field === field ? other.message : []));
        form.setError(field, { type: 'manual', message: uniq(texts).join(' ') });
      }
      if (pairs.length && placed.length === pairs.length) return;
      if (hasRootError) form.setError('root', { type: 'manual', message: formatMessage(messages.general) });
      else sendFailure();
    };
    if (placed.length || hasRootError) runWhenFocused(showErrors, sendFailure);
    else sendFailure();
    if (pairs.some(([parameter]) => parameter === 'inventory')) void dropChangedBottles();
  };
}
