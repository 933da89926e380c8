import { apiClient, type RequestOptions } from './client/apiClient';
import { readBody } from './client/handleResponse';
import { path } from './client/path';
import { readAnyBody } from './client/readAnyBody';
import type { MyProfile, ProfileChanges } from './records/profile';

const fetchMyProfile = (options?: RequestOptions) => readBody(apiClient.get<MyProfile>('/my/profile', {}, options));

export const getMyProfile = () => fetchMyProfile();

/** For the moments in which a refused session is dealt with by the caller. */
export const getMyProfileSkipRefresh = () => fetchMyProfile({ skipAuthRefresh: true });

/** Never throws. The answer has an `error` when the changes were refused, and is missing when none came. */
export const updateMyProfile = (changes: ProfileChanges) =>
  readAnyBody(apiClient.put<{ iUser: number }>('/my/profile', changes));

export const deleteProfilePhoto = () => readBody(apiClient.delete<unknown>('/images/profile/photo'));

export const updateBetaFeaturesSettings = ({ id, isEnabled }: { id: number; isEnabled: boolean }) =>
  readBody(apiClient.put<unknown>(path`/my/profile/featurememberships/${id}`, { isEnabled }));
