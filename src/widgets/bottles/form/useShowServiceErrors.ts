import { uniq } from 'es-toolkit/array/uniq';
import type { FieldPath, FieldValues, UseFormReturn } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { parseErrorResponse } from '@/api/client/errorResponses';
import type { RequestError } from '@/api/client/handleResponse';
import type { BottleState } from '@/constants/bottles';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  general: { defaultMessage: 'Sorry, there was an issue processing your request!', id: 'PPYVvEuG' },
});

type FormMethods<Values extends FieldValues> = Pick<UseFormReturn<Values>, 'getValues' | 'setError' | 'setValue'>;

type ServiceErrorOptions<Values extends FieldValues> = {
  form: FormMethods<Values>;
  /** The fields that show the service's errors, by parameter. Hidden fields don't belong here. */
  fields: { [parameter: string]: FieldPath<Values> | undefined };
  /** Allowed states of the bottles in the form's `iBottles`. */
  states?: readonly BottleState[];
  /** Whether the form shows its root error, for errors that no field can show. */
  hasRootError?: boolean;
};

/**
 * Returns the function that shows why the service rejected the form, for `onFailed` of `useSending`. Members who have
 * left the form are at least told that nothing was saved.
 */
export function useShowServiceErrors<Values extends FieldValues>({
  form,
  fields,
  states,
  hasRootError,
}: ServiceErrorOptions<Values>) {
  const { formatMessage } = useIntl();
  const { sendSaveError } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const dispatch = useAppDispatch();

  /** Deselects bottles that were deleted or changed state elsewhere: the service would reject them again. */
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

  return (error: unknown) => {
    const { data } = error as RequestError;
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
      else sendSaveError();
    };
    if (placed.length || hasRootError) runWhenFocused(showErrors, sendSaveError);
    else sendSaveError();
    if (pairs.some(([parameter]) => parameter === 'inventory')) void dropChangedBottles();
  };
}
