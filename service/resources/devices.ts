import { z } from 'zod';

import { messagingToken } from '../responses/messagingToken';
import type { Resource } from '../http/api';

export const devices: Resource = (api, { store }) => {
  api.get('/iterable/token', async ({ viewer }) => ({ token: messagingToken(viewer.member) }));

  api.put(
    '/push/device',
    {
      schema: {
        body: z.strictObject({
          deviceId: z.string().min(1),
          deviceType: z.literal('android'),
          phone: z.literal('android'),
        }),
      },
    },
    async ({ viewer: { member }, body }) => {
      store.members.put({ ...member, deviceIds: [...new Set([...member.deviceIds, body.deviceId])] });
      return {};
    },
  );

  api.delete(
    '/push/device',
    { schema: { body: z.strictObject({ deviceId: z.string() }) } },
    async ({ viewer: { member }, body }) => {
      store.members.put({ ...member, deviceIds: member.deviceIds.filter((deviceId) => deviceId !== body.deviceId) });
      return {};
    },
  );
};
