import { useState } from 'react';

import type { RequestError } from '@/api/client/handleResponse';
import { type ChangedFields, copyChanges } from '@/store/collection/model/bottleForms/fieldChecker';

/**
 * For forms that send only changed fields. A request without a response may have saved its fields, so they count as
 * changed until an attempt succeeds, even if the member changes them back.
 */
export function useFieldsToSend<Values extends object>(dirtyFields: ChangedFields<Values>) {
  const [unclear, setUnclear] = useState<ChangedFields<Values>>();
  // The form mutates `dirtyFields` in place, so they are read when they are sent.
  const getFieldsToSend = (): ChangedFields<Values> => ({ ...dirtyFields, ...unclear });

  return {
    getFieldsToSend,
    /** Fields that an earlier attempt may have saved although it failed. */
    unclear,
    recordFailure(error: unknown) {
      if ((error as RequestError).isUnclear) setUnclear(copyChanges(getFieldsToSend()));
    },
    recordSuccess: () => setUnclear(undefined),
  };
}
