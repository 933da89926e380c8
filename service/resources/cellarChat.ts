import { setTimeout } from 'node:timers/promises';
import { z } from 'zod';

import type { CellarAgentResponse } from '@/api/records/assistant';

import { replyTo } from '../responses/cellarChat';
import type { Resource, Viewer } from '../http/api';
import { flag, recordId } from '../http/fields';
import { orNotFound, HttpError } from '../http/httpErrors';

/** Longer than the app's timeout. */
const SLOW_RESPONSE_MS = 65_000;

/** `text` may be anything, because the assistant may respond with any value. */
const message = z.looseObject({ text: z.unknown(), author: z.enum(['user', 'assistant', 'front-end']) });

const feedback = z.strictObject({
  prompt: z.string(),
  feedback: z.string(),
  history: z.array(message),
  thumbsup: flag,
  iAgentConversation: recordId.nullable(),
});

export const cellarChat: Resource = (api, { store }) => {
  const findConversation = ({ iUser }: Viewer, key: number) => {
    const conversation = store.conversations.get(key);
    return orNotFound(conversation?.iUser === iUser ? conversation : undefined, 'There is no such conversation.');
  };

  api.post(
    '/agent/cellar',
    { schema: { body: z.strictObject({ prompt: z.string().min(1), iAgentConversation: recordId.optional() }) } },
    async ({ viewer, body: { prompt, iAgentConversation } }): Promise<CellarAgentResponse> => {
      if (/\bfail\b/i.test(prompt)) {
        throw new HttpError(500, { error: 'server_error', error_description: 'The assistant is out.' });
      }
      if (/\bslow\b/i.test(prompt)) await setTimeout(SLOW_RESPONSE_MS, undefined, { ref: false });
      const conversation =
        iAgentConversation === undefined
          ? store.conversations.put({ iAgentConversation: store.conversations.nextKey(), iUser: viewer.iUser })
          : findConversation(viewer, iAgentConversation);
      return {
        data: { response: replyTo(viewer, prompt), iAgentConversation: conversation.iAgentConversation },
      };
    },
  );

  api.post('/agent/cellar/feedback', { schema: { body: feedback } }, async () => ({}));
};
