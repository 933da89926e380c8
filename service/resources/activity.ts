import { z } from 'zod';

import type { ActingMember } from '@/api/records/activity';
import type { WineReview } from '@/api/records/note';

import { actionsOf, isWithin } from '../responses/actions';
import { findMember } from '../responses/members';
import { newestFirst, noteWithWine } from '../responses/notes';
import { photoId, photoUrl, PHOTO_SIZE } from '../responses/pictures';
import { followedBy } from '../responses/relations';
import type { Resource } from '../http/api';
import { date } from '../http/fields';

const period = z.strictObject({ beginDate: date, endDate: date });

export const activity: Resource = (api, { store }) => {
  /** Other members' notes on wines that the member has bought. */
  api.post(
    '/my/activity/reviews',
    { schema: { body: period.extend({ orderBy: z.literal('TastingDate DESC') }) } },
    async ({ viewer, body }): Promise<WineReview[]> => {
      const wines = new Set(store.purchases.where('iUser', viewer.iUser).map(({ iWine }) => iWine));
      const notes = [...wines]
        .flatMap((iWine) => store.notes.where('iWine', iWine))
        .filter(({ iUser, TastingDate }) => iUser !== viewer.iUser && isWithin(body, TastingDate));
      return newestFirst(notes).map((note) => noteWithWine(viewer, note));
    },
  );

  /** Activity of the members whom the member follows. */
  api.post('/my/activity/social', { schema: { body: period } }, async ({ viewer, body }): Promise<ActingMember[]> =>
    followedBy(store, viewer.iUser)
      .map((iUser) => findMember(store, iUser))
      .map((member) => ({
        iUser: member.iUser,
        Name: member.Name,
        ProfilePhotoUrl: photoUrl(viewer, member),
        iProfilePhoto: photoId(member),
        ImageFileName: member.photo,
        ImageWidth: PHOTO_SIZE.width,
        ImageHeight: PHOTO_SIZE.height,
        Actions: actionsOf(viewer, member, body),
      }))
      .filter(({ Actions }) => Actions.length > 0),
  );
};
