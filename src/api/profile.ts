import { apiClient, type RequestOptions } from './client/apiClient';
import { readBody } from './client/handleResponse';
import type { MyProfile } from './records/profile';

const fetchMyProfile = (options?: RequestOptions) => readBody(apiClient.get<MyProfile>('/my/profile', {}, options));

export const getMyProfile = () => fetchMyProfile();

/** For the moments in which a refused session is dealt with by the caller. */
export const getMyProfileSkipRefresh = () => fetchMyProfile({ skipAuthRefresh: true });
