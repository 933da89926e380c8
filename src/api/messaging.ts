import axios, { type AxiosRequestConfig } from 'axios';

import { configuration } from '@/platform/configuration';
import { crashReporter } from '@/platform/reports/crashReporter';
import { record, text } from '@/utils/parsing/schema';

import { REQUEST_TIMEOUT_MS } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readResponse } from './client/handleResponse';
import { inboxMessages, type InboxMessage } from './records/inboxMessage';

/** Token for the messaging service, which stores the inbox and identifies members by their e-mail address. */
export const getToken = () => readResponse(apiOrFixtureClient.get('/iterable/token'), record({ token: text }));

/** Not through `apiClient`: a 401 from this other service would renew the member's session. */
const send = <Body>(jwt: string, path: string, request: AxiosRequestConfig) =>
  axios.request<Body>({
    url: `${configuration.iterableApiUrl}${path}`,
    headers: {
      'Content-Type': 'application/json',
      Accept: 'application/json',
      'Api-Key': configuration.iterableApiKey,
      Authorization: `Bearer ${jwt}`,
    },
    timeout: REQUEST_TIMEOUT_MS,
    ...request,
  });

const MAX_MESSAGES = 50;

/** `userId` is only for the report of a failure. */
export async function getInAppMessages(jwt: string, email: string, userId: number): Promise<InboxMessage[]> {
  const { status, data } = await send<{ inAppMessages?: unknown } | null>(jwt, '/api/inApp/getMessages', {
    params: { email, count: MAX_MESSAGES },
  });
  if (status !== 200) {
    crashReporter.report('Failed to retrieve users in-app messages', JSON.stringify({ userId }));
    return [];
  }
  const messages = inboxMessages(data?.inAppMessages);
  if (!messages) throw new Error('The response contains no messages');
  return messages;
}

async function reportEvent(jwt: string, event: string, body: { email: string; messageId: string }, error: string) {
  const { status } = await send(jwt, `/api/events/${event}`, { method: 'post', data: body });
  if (status === 200) return true;
  crashReporter.report(error, JSON.stringify({ messageId: body.messageId }));
  return false;
}

export const markInAppMessageRead = (jwt: string, email: string, messageId: string) =>
  reportEvent(jwt, 'trackInAppOpen', { email, messageId }, 'Failed to mark in-app message as read');

/** The service deletes the message. */
export const consumeInAppMessage = (jwt: string, email: string, messageId: string) =>
  reportEvent(jwt, 'inAppConsume', { email, messageId }, 'Failed to consume in-app message');
