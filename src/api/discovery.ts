import { apiClient } from './client/apiClient';
import { readBody } from './client/handleResponse';

/** What one block of the home screen shows; each has an endpoint of its own. */
export const getContent = (endpoint: string) => readBody(apiClient.get<unknown>(endpoint));
