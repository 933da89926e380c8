import { z } from 'zod';

import type { Resource } from '../http/api';
import { badRequest } from '../http/refusals';

const ISSUES = ['wine', 'note', 'comment', 'labelImage', 'searchBarcode', 'searchImage', 'searchText'];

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
    const [device, type, comments] = ['metadataString', 'type', 'comments'].map((name) => form.get(name));
    if (typeof device !== 'string' || !isJson(device)) throw badRequest({ metadataString: 'The device is missing.' });
    // A report that is about nothing in particular has no type.
    if (typeof type === 'string' && !ISSUES.includes(type)) throw badRequest({ type: 'There is no such report.' });
    if (!comments) throw badRequest({ comments: 'Please describe the issue.' });
    return { message: 'Successfully added ticket.' };
  });

  api.post(
    '/support/account_removal',
    { schema: { body: z.strictObject({ comment: z.string().min(1).max(2048) }) } },
    async () => ({}),
  );

  api.get('/frill/link', async ({ viewer }) => ({
    link: `https://feedback.example.com/quorvel?member=${viewer.iUser}`,
  }));
};
