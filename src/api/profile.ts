import { toFilePart } from '@/platform/filePart';
import type { LocalFile } from '@/platform/filePart/types';

import { apiClient, asUpload, type RequestOptions } from './client/apiClient';
import { enqueueChange } from './client/enqueueChange';
import { readResponse, checkResponse } from './client/handleResponse';
import { path } from './client/path';
import { retryOnce } from './client/retryOnce';
import { readBodyOrError } from './client/readBodyOrError';
import { myProfile, type ProfileChanges } from './records/profile';

type ProfilePhoto = Pick<LocalFile, 'uri'> & Partial<LocalFile>;
type Cancellable = Pick<RequestOptions, 'signal'>;

const PHOTO = 'profile photo';

const fetchMyProfile = (options?: RequestOptions) => readResponse(apiClient.get('/my/profile', {}, options), myProfile);

export const getMyProfile = () => fetchMyProfile();

/** For callers that handle 401 responses themselves. */
export const getMyProfileSkipRefresh = () => fetchMyProfile({ skipAuthRefresh: true });

/**
 * Never throws. Resolves with an `error` if the changes were rejected, and with `undefined` if there is no response.
 */
export const updateMyProfile = (changes: ProfileChanges) =>
  readBodyOrError(apiClient.put('/my/profile', changes), () => ({}));

async function sendProfilePhoto(
  { uri, name = 'profilePic', type = 'image/jpeg' }: ProfilePhoto,
  options?: Cancellable,
) {
  const form = new FormData();
  form.append('photo', await toFilePart({ uri, name, type }));
  return apiClient.put('/images/profile/photo', form, { ...asUpload, ...options });
}

export const updateProfilePhoto = (photo: ProfilePhoto, options?: Cancellable) =>
  enqueueChange(PHOTO, () => checkResponse(sendProfilePhoto(photo, options)));

export const deleteProfilePhoto = () =>
  retryOnce(PHOTO, () => checkResponse(apiClient.delete('/images/profile/photo')));

export const updateBetaFeaturesSettings = ({ id, isEnabled }: { id: number; isEnabled: boolean }) =>
  retryOnce(`beta feature ${id}`, () =>
    checkResponse(apiClient.put(path`/my/profile/featurememberships/${id}`, { isEnabled })),
  );
