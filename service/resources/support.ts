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
    const text = (name: string) => {
      const value = body instanceof FormData ? body.get(name) : null;
      return typeof value === 'string' ? value : '';
    };
    if (!isJson(text('metadataString'))) throw badRequest({ metadataString: 'The device is not described.' });
    if (!ISSUES.includes(text('type'))) throw badRequest({ type: 'There is no such kind of report.' });
    if (text('comments') === '') throw badRequest({ comments: 'Please describe the issue.' });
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
