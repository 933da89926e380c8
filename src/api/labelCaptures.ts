import { apiClient } from './client/apiClient';
import { handleError, handleResponse } from './client/handleResponse';
import type { LabelSearchResponse } from './records/labelCapture';

/** Looks for the wine on a label photo. */
export const labelSearch = (form: FormData) =>
  apiClient
    .post<LabelSearchResponse | undefined>('/images/wine/search', form, {
      headers: { 'Content-Type': 'multipart/form-data' },
    })
    .then(handleResponse)
    .catch(handleError);
