import { withDefault } from '@/utils/parsing/schema';

import { apiClient, asUpload } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readResponse, checkResponse } from './client/handleResponse';
import { path } from './client/path';
import { ignoreNotFound } from './client/errorResponses';
import { addedLabel, labelCapture, labelSearchResponse } from './records/labelCapture';

export const labelSearch = (form: FormData) =>
  readResponse(apiClient.post('/images/wine/search', form, asUpload), labelSearchResponse);

export const deleteLabelCapture = (iCapture: number) =>
  checkResponse(apiClient.delete(path`/images/wine/search/${iCapture}`)).catch(ignoreNotFound);

type LabelMatch = { iWine: number; iCapture: number };

export const addLabelSearchMatch = (match: LabelMatch) =>
  readResponse(apiOrFixtureClient.post('/images/wine/add-label-search-match', match), withDefault(labelCapture, null));

export const removeLabelSearchMatch = (match: LabelMatch) =>
  readResponse(apiOrFixtureClient.post('/images/wine/remove-label-search-map', match), withDefault(labelCapture, null));

export const addWineImage = (iWine: number, formData: FormData) =>
  readResponse(apiClient.post(path`/images/wine/${iWine}/labels`, formData, asUpload), withDefault(addedLabel, null));

export async function removeWineImage(iWine: number | undefined, LabelId: number | undefined) {
  if (!iWine || !LabelId) throw new Error('LabelId and iWine are required');
  return checkResponse(apiClient.delete(path`/images/wine/${iWine}/labels/${LabelId}`)).catch(ignoreNotFound);
}
