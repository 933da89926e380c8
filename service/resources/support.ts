import { z } from 'zod';

import type { Resource } from '../http/api';
import { malformed, uploadedPictures } from '../http/bodies';
import { badRequest } from '../http/refusals';

const ISSUES = ['wine', 'note', 'comment', 'labelImage', 'searchBarcode', 'searchImage', 'searchText'];

/** The parts of a ticket by name. A report that is about nothing in particular has no type and no fields. */
const PARTS = /^(images )*metadataString (type (\w+ )*)?comments$/;

const isJson = (text: string) => {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
};

/** Reports, requests for removal and the feedback board. Nobody reads them here. */
export const support: Resource = (api) => {
  api.post('/support/new-ticket', async ({ body }) => {
    const form = body instanceof FormData ? body : new FormData();
    const order = [...form.keys()].join(' ');
    if (!PARTS.test(order)) throw malformed(`A ticket can't have these parts in this order: ${order}`);
    await uploadedPictures(form, 'images');
    const { metadataString, type, comments } = Object.fromEntries(form);
    if (typeof metadataString !== 'string' || !isJson(metadataString)) throw malformed('The device is no JSON text.');
    if (typeof type === 'string' && !ISSUES.includes(type)) throw malformed(`There is no report of type "${type}".`);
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
    link: `https://feedback.example.com/quorvel?member=${viewer.iUser}`,
  }));
};
