import { apiClient, asUpload } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readBody } from './client/handleResponse';
import { path } from './client/path';
import { acceptGone } from './client/refusals';
import type { LabelCapture, LabelSearchResponse } from './records/labelCapture';

/** Looks for the wine on a label photo. */
export const labelSearch = (form: FormData) =>
  readBody(apiClient.post<LabelSearchResponse | undefined>('/images/wine/search', form, asUpload));

export const deleteLabelCapture = (iCapture: number) =>
  readBody(apiClient.delete<unknown>(path`/images/wine/search/${iCapture}`)).catch(acceptGone);

type LabelMatch = { iWine: number; iCapture: number };

/** Tells the service which wine a label photo shows. */
export const addLabelSearchMatch = (match: LabelMatch) =>
  readBody(apiOrFixtureClient.post<LabelCapture | undefined>('/images/wine/add-label-search-match', match));

export const removeLabelSearchMatch = (match: LabelMatch) =>
  readBody(
    apiOrFixtureClient.post<Pick<LabelCapture, 'iCapture'> | undefined>('/images/wine/remove-label-search-map', match),
  );

type AddedLabel = { FileName: string; iLabel: number; iWine: number };

export const addWineImage = (iWine: number, formData: FormData) =>
  readBody(
    apiClient.post<{ data?: Partial<AddedLabel> } | undefined>(path`/images/wine/${iWine}/labels`, formData, asUpload),
  );

export async function removeWineImage(iWine: number | undefined, LabelId: number | undefined) {
  if (!iWine || !LabelId) throw new Error('LabelId and iWine are required');
  return readBody(apiClient.delete<unknown>(path`/images/wine/${iWine}/labels/${LabelId}`)).catch(acceptGone);
}
