import { or } from '@/utils/answers/reading';

import { apiClient, asUpload } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readAnswer, readBody } from './client/handleResponse';
import { path } from './client/path';
import { acceptGone } from './client/refusals';
import { addedLabel, labelCapture, labelSearchAnswer } from './records/labelCapture';

/** Looks for the wine on a label photo. */
export const labelSearch = (form: FormData) =>
  readAnswer(apiClient.post('/images/wine/search', form, asUpload), labelSearchAnswer);

export const deleteLabelCapture = (iCapture: number) =>
  readBody(apiClient.delete(path`/images/wine/search/${iCapture}`)).catch(acceptGone);

type LabelMatch = { iWine: number; iCapture: number };

/** Tells the service which wine a label photo shows. */
export const addLabelSearchMatch = (match: LabelMatch) =>
  readAnswer(apiOrFixtureClient.post('/images/wine/add-label-search-match', match), or(labelCapture, null));

export const removeLabelSearchMatch = (match: LabelMatch) =>
  readAnswer(apiOrFixtureClient.post('/images/wine/remove-label-search-map', match), or(labelCapture, null));

export const addWineImage = (iWine: number, formData: FormData) =>
  readAnswer(apiClient.post(path`/images/wine/${iWine}/labels`, formData, asUpload), or(addedLabel, null));

export async function removeWineImage(iWine: number | undefined, LabelId: number | undefined) {
  if (!iWine || !LabelId) throw new Error('LabelId and iWine are required');
  return readBody(apiClient.delete(path`/images/wine/${iWine}/labels/${LabelId}`)).catch(acceptGone);
}
