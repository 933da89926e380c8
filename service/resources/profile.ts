import { randomUUID } from 'node:crypto';
import { z } from 'zod';

import type { MyProfile } from '@/api/records/profile';

import { isTaken } from '../responses/members';
import { ownProfile } from '../responses/profile';
import { sendVerification } from '../changes/sendVerification';
import { id, type Resource } from '../http/api';
import { uploadedPicture } from '../http/bodies';
import { handle } from '../http/fields';
import { badRequest, orNotFound } from '../http/httpErrors';

const TEXTS = ['country', 'province', 'city', 'favoriteRegion', 'dreamWine', 'biography'] as const;

const changes = z
  .strictObject({
    country: z.string(),
    province: z.string(),
    city: z.string(),
    favoriteRegion: z.string(),
    dreamWine: z.string(),
    biography: z.string(),
    fullname: z.string().min(1, 'Please enter your name.'),
    email: z.email('This is not an e-mail address.'),
    name: handle,
    password: z.string().min(1, 'Please choose a password.'),
  })
  .partial()
  .refine((body) => new Set(TEXTS.map((text) => text in body)).size === 1, 'The profile texts come all or none.');

export const profile: Resource = (api, { store, report }) => {
  api.get('/my/profile', async ({ viewer }): Promise<MyProfile> => ownProfile(viewer));

  /** The profile texts are only accepted together. The other fields are independent. */
  api.put('/my/profile', { schema: { body: changes } }, async ({ viewer: { member, iUser }, body }) => {
    if (isTaken(store, body.name ?? '', iUser)) throw badRequest({ name: 'This handle is already in use.' });
    if (isTaken(store, body.email ?? '', iUser)) throw badRequest({ email: 'This e-mail address is already in use.' });
    const changed = store.members.put({
      ...member,
      Country: body.country ?? member.Country,
      Province: body.province ?? member.Province,
      City: body.city ?? member.City,
      FavoriteRegion: body.favoriteRegion ?? member.FavoriteRegion,
      DreamWine: body.dreamWine ?? member.DreamWine,
      Biography: body.biography ?? member.Biography,
      FullName: body.fullname ?? member.FullName,
      Email: body.email ?? member.Email,
      Name: body.name ?? member.Name,
      password: body.password ?? member.password,
    });
    // Links that were sent to the former address must not verify the new one.
    if (changed.Email !== member.Email) {
      sendVerification(store, { ...changed, isEmailValid: false, emailTokens: [] }, report);
    }
    return {};
  });

  api.put(
    '/my/profile/featurememberships/:id',
    { schema: { params: z.strictObject({ id }), body: z.strictObject({ isEnabled: z.boolean() }) } },
    async ({ viewer: { member }, params, body }) => {
      const feature = orNotFound(
        member.FeatureMemberships.find(({ iFeatureMembership }) => iFeatureMembership === params.id),
      );
      if (!feature.isToggleAvailable) throw badRequest({ isEnabled: 'This feature can’t be switched.' });
      store.members.put({
        ...member,
        FeatureMemberships: member.FeatureMemberships.map((one) => (one === feature ? { ...one, ...body } : one)),
      });
      return {};
    },
  );

  /** A new photo has a new URL, so that no cache shows the old one. */
  api.put('/images/profile/photo', async ({ viewer, body }) => {
    const file = await uploadedPicture(body, 'photo');
    const photo = randomUUID();
    store.uploads.put({ path: `photos/${photo}`, ...file });
    store.members.put({ ...viewer.member, photo });
    return {};
  });

  api.delete('/images/profile/photo', async ({ viewer }) => {
    store.members.put({ ...viewer.member, photo: undefined });
    return {};
  });
};
