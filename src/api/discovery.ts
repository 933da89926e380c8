import { apiClient } from './client/apiClient';
import { readResponse } from './client/handleResponse';
import { discoveryItems } from './records/discovery';

/** Contents of one block of the home screen. Each block has its own endpoint. */
export const getContent = (endpoint: string) => readResponse(apiClient.get(endpoint), discoveryItems);
