import { apiClient } from './client/apiClient';
import { readResponse } from './client/handleResponse';
import { discoveryItems } from './records/discovery';

/** What one block of the home screen shows; each has an endpoint of its own. */
export const getContent = (endpoint: string) => readResponse(apiClient.get(endpoint), discoveryItems);
