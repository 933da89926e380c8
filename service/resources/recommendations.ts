import type { DiscoveryItem } from '@/api/records/discovery';
import type { MemberSummary } from '@/api/records/member';

import { homeOf, memberSummary } from '../responses/members';
import { newestFirst } from '../responses/notes';
import { bottlesOfMember } from '../responses/ownedBottles';
import { labelThumbnailUrl, labelUrl } from '../responses/pictures';
import { areFriends, followedBy, relation } from '../responses/relations';
import { readyWines, scoresOf } from '../responses/wineFacts';
import { findWine, shortIdentity } from '../responses/wineIdentity';
import type { Resource, Viewer } from '../http/api';

const LENGTH = 12;

/** The blocks of the home screen. */
export const recommendations: Resource = (api, { store }) => {
  const recommend = (viewer: Viewer, wines: number[], Campaign = ''): DiscoveryItem[] =>
    [...new Set(wines)].slice(0, LENGTH).map((iWine) => {
      const wine = findWine(store, iWine);
      const label = wine.labels[0]?.FileName;
      return {
        ...shortIdentity(store, wine),
        CScore: scoresOf(viewer, iWine).CScore,
        ...(label && { ImageUrl: labelUrl(viewer, label), ThumbnailUrl: labelThumbnailUrl(viewer, label) }),
        Campaign,
      };
    });

  /** Wines that the member bought, drank or wrote about last. */
  api.get('/my/wines/recent', async ({ viewer }) => {
    const bottles = bottlesOfMember(store, viewer.iUser).map(({ bottle, purchase }) => ({
      iWine: purchase.iWine,
      date: bottle.ConsumptionDate ?? purchase.PurchaseDate ?? '',
    }));
    const notes = store.notes.where('iUser', viewer.iUser).map(({ iWine, TastingDate = '' }) => ({
      iWine,
      date: TastingDate,
    }));
    const latest = [...bottles, ...notes].sort((one, other) => (one.date < other.date ? 1 : -1));
    return recommend(
      viewer,
      latest.map(({ iWine }) => iWine),
    );
  });

  api.get('/my/recommendations/network', async ({ viewer }) => {
    const notes = followedBy(store, viewer.iUser).flatMap((iUser) => store.notes.where('iUser', iUser));
    return recommend(
      viewer,
      newestFirst(notes).map(({ iWine }) => iWine),
      'network',
    );
  });

  api.get('/my/recommendations/cellar', async ({ viewer }) => recommend(viewer, readyWines(viewer), 'cellar'));

  api.get('/my/recommendations/wines', async ({ viewer }) => {
    const best = store.wines
      .all()
      .map(({ iWine }) => ({ iWine, score: scoresOf(viewer, iWine).CScore ?? 0 }))
      .sort((one, other) => other.score - one.score);
    return recommend(
      viewer,
      best.map(({ iWine }) => iWine),
      'top-rated',
    );
  });

  api.get('/my/recommendations/users', async ({ viewer }): Promise<MemberSummary[]> =>
    store.members
      .all()
      .filter(({ iUser, campaign }) => {
        const { follows, ignores } = relation(store, viewer.iUser, iUser);
        return campaign && iUser !== viewer.iUser && !follows && !ignores && !areFriends(store, viewer.iUser, iUser);
      })
      .map((member) => {
        const { City, Country } = homeOf(member);
        return { ...memberSummary(viewer, member), City, Country, Campaign: member.campaign };
      }),
  );
};
