import { omit } from 'es-toolkit/object/omit';
import { pickBy } from 'es-toolkit/object/pickBy';
import { useState } from 'react';

import type { RequestError } from '@/api/client/handleResponse';
import { isClientError } from '@/api/client/errorResponses';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { updateBetaFeaturesThunk } from '@/store/members/profileThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useSaveSettings } from '../useSaveSettings';
import { useAvailableFeatureMembership } from './useAvailableFeatureMembership';

const messages = defineMessages({
  saved: { defaultMessage: 'Successfully updated Beta Features settings.', id: 'A0WgYywW' },
  failed: { defaultMessage: 'There was an error saving your Beta Features settings.', id: 'pDQlTP9g' },
});

/** By `iFeatureMembership`. */
type Choices = Record<string, boolean>;

/** State of the switches. Saving sends one request for each that differs from its saved value. */
export function useBetaForm() {
  const dispatch = useAppDispatch();
  const memberships = useAvailableFeatureMembership();
  const stored: Choices = Object.fromEntries(
    memberships.map(({ iFeatureMembership, isEnabled }) => [iFeatureMembership, isEnabled]),
  );
  const draft = useSavedDraft<Choices>('betaFeatures', 0);
  const [choices, setChoices] = useState({ ...stored, ...draft.restored });
  // Excludes changes that were in flight when the form was closed, because they may have been saved.
  const [saved, setSaved] = useState<Partial<Choices>>(() =>
    pickBy(stored, (isEnabled, id) => choices[id] === isEnabled),
  );
  const { isSaving, save } = useSaveSettings({ texts: messages, draft });
  const [isPending, setIsPending] = useState(false);

  const send = async (id: string, isEnabled: boolean) => {
    try {
      await dispatch(updateBetaFeaturesThunk({ id: Number(id), isEnabled })).unwrap();
    } catch (error) {
      // The change may have been saved nonetheless: as the saved value is unknown, the next save sends either choice.
      if (!isClientError(error as RequestError)) setSaved((others) => omit(others, [id]));
      throw error;
    }
    setSaved((others) => ({ ...others, [id]: isEnabled }));
  };

  const saveChoices = async () => {
    const changed = Object.entries(choices).filter(([id, isEnabled]) => isEnabled !== saved[id]);
    draft.save(choices);
    const requests = changed.map(([id, isEnabled]) => send(id, isEnabled));
    setIsPending(true);
    // Shows the first failure immediately, but blocks another save until all requests have settled.
    await Promise.all([save(() => Promise.all(requests)), Promise.allSettled(requests)]);
    setIsPending(false);
  };

  return {
    memberships,
    choices,
    choose: (id: number, isEnabled: boolean) => setChoices((others) => ({ ...others, [id]: isEnabled })),
    isSaving: isSaving || isPending,
    save: saveChoices,
  };
}
