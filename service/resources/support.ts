import { z } from 'zod';

import { OUTSIDE } from '../data/outside';
import type { Resource } from '../http/api';
import { malformed, uploadedPictures } from '../http/bodies';
import { badRequest } from '../http/httpErrors';

const SEARCH = ['searchTerm', 'iCapture'];

/** Fields that a report may have, by its type. */
const FIELDS = new Map([
  ['wine', ['iWine', 'reason']],
  ['note', ['iWine', 'iNote', 'iNoteUser', 'tasterName', 'noteComment', 'rating', 'tastingDate']],
  ['comment', ['iWine', 'iNote', 'iComment', 'iCommentUser', 'commenterName', 'commentDate', 'comment']],
  ['labelImage', ['iWine', 'labelId', 'imageUrl', 'iUploadUser', 'imageType']],
  ['searchBarcode', SEARCH],
  ['searchImage', SEARCH],
  ['searchText', SEARCH],
]);

/** Names of a ticket's parts, in order. A general report has no type and no fields. */
const PARTS = /^(?:images )*metadataString (?:type ((?:\w+ )*))?comments$/;

const isJson = (text: string) => {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
};

/** Reports, account removal and the feedback board. The requests are only validated. */
export const support: Resource = (api) => {
  api.post('/support/new-ticket', async ({ body }) => {
    const form = body instanceof FormData ? body : new FormData();
    const order = [...form.keys()].join(' ');
    const parts = PARTS.exec(order);
    if (!parts) throw malformed(`A ticket can't have these parts in this order: ${order}`);
    await uploadedPictures(form, 'images');
    const { metadataString, type, comments } = Object.fromEntries(form);
    if (typeof metadataString !== 'string' || !isJson(metadataString)) throw malformed('The device is no JSON text.');
    if (typeof type === 'string') {
      const allowed = FIELDS.get(type);
      if (!allowed) throw malformed(`There is no report of type "${type}".`);
      const sent = parts[1]?.split(' ').filter(Boolean) ?? [];
      const unknown = sent.filter((field, index) => !allowed.includes(field) || sent.indexOf(field) < index);
      if (unknown.length > 0)
        throw malformed(`A report of type "${type}" can't have these fields: ${unknown.join(', ')}`);
    }
    if (!comments) throw badRequest({ comments: 'Please describe the issue.' });
    return { message: 'Successfully added ticket.' };
  });

  api.post(
    '/support/account_removal',
    {
      schema: {
        body: z.strictObject({
          comment: z.string().min(1, 'Please tell us why.').max(2048, 'Please use at most 2048 characters.'),
        }),
      },
    },
    async () => ({}),
  );

  api.get('/frill/link', async ({ viewer }) => ({
    link: `${OUTSIDE}/feedback?member=${viewer.iUser}`,
  }));
};
