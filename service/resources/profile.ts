import { randomUUID } from 'node:crypto';
import { z } from 'zod';

import type { MyProfile } from '@/api/records/profile';

import { ownProfile } from '../answers/profile';
import { id, type Resource } from '../http/api';
import { uploadedFile } from '../http/bodies';
import { badRequest, orNotFound } from '../http/refusals';

const profileTexts = z.strictObject({
  country: z.string(),
  province: z.string(),
  city: z.string(),
  favoriteRegion: z.string(),
  dreamWine: z.string(),
  biography: z.string(),
});

const credentials = z.strictObject({
  fullname: z.string().min(1).optional(),
  email: z.email('This is not an e-mail address.').optional(),
  name: z.string().min(1).optional(),
  password: z.string().min(1).optional(),
});

/** The member's own profile and photo. */
export const profile: Resource = (api, { store }) => {
  api.get('/my/profile', async ({ viewer }): Promise<MyProfile> => ownProfile(viewer));

  /** Either all profile texts or any of the credentials. */
  api.put('/my/profile', { schema: { body: z.union([profileTexts, credentials]) } }, async ({ viewer, body }) => {
    const { member, iUser } = viewer;
    if ('biography' in body) {
      store.members.put({
        ...member,
        Country: body.country,
        Province: body.province,
        City: body.city,
        FavoriteRegion: body.favoriteRegion,
        DreamWine: body.dreamWine,
        Biography: body.biography,
      });
      return { iUser };
    }
    const { fullname, email, name, password } = body;
    const others = store.members.all().filter((other) => other.iUser !== iUser);
    const isTaken = (field: 'Name' | 'Email', text = '') =>
      others.some((other) => other[field].toLowerCase() === text.toLowerCase());
    if (isTaken('Name', name)) throw badRequest({ name: 'This handle is already in use.' });
    if (isTaken('Email', email)) throw badRequest({ email: 'This e-mail address is already in use.' });
    store.members.put({
      ...member,
      FullName: fullname ?? member.FullName,
      Email: email ?? member.Email,
      Name: name ?? member.Name,
      password: password ?? member.password,
    });
    return { iUser };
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

  /** A new photo has a new address, so that nobody is shown the old one. */
  api.put('/images/profile/photo', async ({ viewer, body }) => {
    const file = await uploadedFile(body, 'photo');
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
