import { z } from 'zod';

import type { MemberSearchResult, MemberSummary, UserProfile } from '@/api/records/member';

import { findMember, homeOf, memberCounts, memberSummary } from '../responses/members';
import { bottlesOfMember } from '../responses/ownedBottles';
import { photoUrl } from '../responses/pictures';
import { followedBy, followersOf, friendsOf, hasAccess, relationFlags } from '../responses/relations';
import { scoresOf } from '../responses/wineFacts';
import { findWine, fold, shortIdentity } from '../responses/wineIdentity';
import { id, page, paging, type Resource, type Viewer } from '../http/api';
import { bottleState } from '../http/fields';
import { HttpError } from '../http/httpErrors';
import type { Member } from '../store/records';

const userParams = z.strictObject({ iUser: id });

/** Other members: search, profiles, connections and cellars. */
export const members: Resource = (api, { store }) => {
  const searchRow = (viewer: Viewer, member: Member): MemberSearchResult => {
    const { iUser, Name, fHideBottleCount, photo } = member;
    const { Bottles, Notes } = memberCounts(store, member);
    const { iFollower, iFavorite, iBuddyGiven, iBuddyReceived } = relationFlags(store, viewer.iUser, iUser);
    const relations = { iFollower, iFavorite, iBuddyGiven, iBuddyReceived };
    const details = { ...homeOf(member), Bottles, Notes, fHideBottleCount };
    return { iUser, Name, ProfilePhotoFileName: photo, ...details, ...relations };
  };

  /** Searches the full name only of members who show it. */
  api.get(
    '/search/users',
    { schema: { querystring: z.object({ ...paging, q: z.string() }) } },
    async ({ viewer, query }): Promise<{ Results: MemberSearchResult[]; Summary: { Rows: number } }> => {
      const term = fold(query.q.trim());
      const found = store.members
        .all()
        .filter(({ Name, FullName, fRealName }) => fold(fRealName ? `${Name} ${FullName}` : Name).includes(term));
      return {
        Results: page(found, query).map((member) => searchRow(viewer, member)),
        Summary: { Rows: found.length },
      };
    },
  );

  const summaries = (viewer: Viewer, users: number[]): MemberSummary[] =>
    users.map((iUser) => memberSummary(viewer, findMember(store, iUser)));

  api.get(
    '/social/user/:iUser',
    { schema: { params: userParams } },
    async ({ viewer, params }): Promise<UserProfile> => {
      const member = findMember(store, params.iUser);
      const { iUser, City, Province, Country, Biography, FavoriteRegion, DreamWine } = member;
      const texts = { City, Province, Country, Biography, FavoriteRegion, DreamWine };
      const { iFollower, ...relations } = relationFlags(store, viewer.iUser, iUser);
      return {
        iUser,
        Name: member.Name,
        SignedUp: member.SignedUp,
        ...texts,
        ProfilePhotoUrl: photoUrl(viewer, member),
        ...memberCounts(store, member),
        UserIsFanOfList: summaries(viewer, followedBy(store, iUser)),
        fHideBottleCount: member.fHideBottleCount,
        Browseable: member.Browseable,
        CanBrowseCellar: Number(hasAccess(store, member, 'Browseable', viewer.iUser)),
        PermissionStatus: hasAccess(store, member, 'ProfileDisplay', viewer.iUser) ? 10 : 0,
        ...relations,
      };
    },
  );

  for (const [list, find] of [
    ['friends', friendsOf],
    ['followers', followersOf],
    ['following', followedBy],
  ] as const) {
    api.get(`/my/${list}`, async ({ viewer }) => summaries(viewer, find(store, viewer.iUser)));

    api.get(`/users/:iUser/${list}`, { schema: { params: userParams } }, async ({ viewer, params }) =>
      summaries(viewer, find(store, findMember(store, params.iUser).iUser)),
    );
  }

  /** One entry for each bottle. */
  api.get(
    '/users/:iUser/wines',
    {
      schema: {
        params: userParams,
        querystring: z.object({ ...paging, bottleState: id.pipe(bottleState) }),
      },
    },
    async ({ viewer, params, query }) => {
      const owner = findMember(store, params.iUser);
      if (!hasAccess(store, owner, 'Browseable', viewer.iUser)) {
        throw new HttpError(403, { error: 'forbidden', error_description: 'This cellar is closed.' });
      }
      const bottles = bottlesOfMember(store, owner.iUser).filter(
        ({ bottle }) => bottle.BottleState === query.bottleState,
      );
      return {
        Results: page(bottles, query).map(({ purchase }) => {
          const wine = findWine(store, purchase.iWine);
          const { CNotes, ownRatings } = scoresOf({ ...viewer, iUser: owner.iUser }, wine.iWine);
          const ImageFileName = wine.labels[0]?.FileName;
          return { ...shortIdentity(store, wine), ImageFileName, PScore: ownRatings.at(-1) ?? 0, CNotes };
        }),
      };
    },
  );
};
