import { apiClient, type RequestOptions } from './client/apiClient';
import { handleError, handleResponse } from './client/handleResponse';
import type { MyProfile } from './records/profile';

const fetchMyProfile = (options?: RequestOptions) =>
  apiClient.get<MyProfile>('/my/profile', {}, options).then(handleResponse).catch(handleError);

export const getMyProfile = () => fetchMyProfile();

/** For the moments in which a refused session is dealt with by the caller. */
export const getMyProfileSkipRefresh = () => fetchMyProfile({ skipAuthRefresh: true });
