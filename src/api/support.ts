import { NonPrimitiveSupportTicketAttributes } from '@/constants/support';
import { toFilePart } from '@/platform/filePart';
import { record, text } from '@/utils/parsing/schema';

import { apiClient, asUpload } from './client/apiClient';
import { handleResponse, checkResponse, toRequestError } from './client/handleResponse';
import { HTTP_CONTENT_TOO_LARGE, PAYLOAD_TOO_LARGE } from './client/errorResponses';
import type { SupportTicket } from './records/support';

/** Only asks support to remove the account: it stays until they do. */
export const requestAccountRemoval = (request: { comment: string }) =>
  checkResponse(apiClient.post('/support/account_removal', request));

const isPlainField = (field: string) => !NonPrimitiveSupportTicketAttributes.some((other) => other === field);

/** The service reads the parts in this order. */
async function toForm(ticket: SupportTicket) {
  const form = new FormData();
  const photos = ticket.attachments.map((uri, index) =>
    toFilePart({ uri, name: `image${index + 1}`, type: 'image/jpeg' }),
  );
  for (const photo of await Promise.all(photos)) form.append('images', photo);
  form.append('metadataString', JSON.stringify(ticket.metadata));
  // Throws if a value is missing, instead of sending the text "null".
  for (const [field, value] of Object.entries(ticket)) if (isPlainField(field)) form.append(field, value.toString());
  return form;
}

function throwTicketError(failure: unknown): never {
  const error = toRequestError(failure);
  const isTooLarge = error.status === HTTP_CONTENT_TOO_LARGE || error.data?.error_description === PAYLOAD_TOO_LARGE;
  throw isTooLarge ? new Error(PAYLOAD_TOO_LARGE) : error;
}

const ticketResponse = record({ message: text });

/** Support has received the ticket only if the message is "Successfully added ticket." */
export const addTicket = async (ticket: SupportTicket) =>
  apiClient
    .post('/support/new-ticket', await toForm(ticket), asUpload)
    .then((response) => ticketResponse(handleResponse(response)))
    .catch(throwTicketError);
