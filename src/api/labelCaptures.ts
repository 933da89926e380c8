import { apiClient } from './client/apiClient';
import { readBody } from './client/handleResponse';
import type { LabelSearchResponse } from './records/labelCapture';

/** Looks for the wine on a label photo. */
export const labelSearch = (form: FormData) =>
  readBody(
    apiClient.post<LabelSearchResponse | undefined>('/images/wine/search', form, {
      headers: { 'Content-Type': 'multipart/form-data' },
    }),
  );
