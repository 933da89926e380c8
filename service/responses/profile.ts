import { ENGLISH_US } from '@/constants/locale';

import { LOCALES } from '../data/referenceLists';
import type { Viewer } from '../http/api';
import { memberCounts } from './members';
import { bottlesOfMember } from './ownedBottles';
import { passwordHash } from './passwordHash';
import { photoId, PHOTO_SIZE, photoUrl } from './pictures';

/** Complete, because the app replaces its whole record with it. */
export function ownProfile(viewer: Viewer) {
  const { store, member, iUser } = viewer;
  const photo = photoUrl(viewer, member);
  const { Name, FullName, Email, isEmailValid, SignedUp, Browseable, fHideBottleCount } = member;
  const { City, Province, Country, Biography, FavoriteRegion, DreamWine } = member;
  const { LCID, CurrencyCode, FrillURL, UserIntention, CollectionSize } = member;
  const { Preferences, FeatureMemberships, AllFeatureFlags } = member;
  return {
    ...{ iUser, Name, FullName, Email, isEmailValid, SignedUp, Browseable, fHideBottleCount },
    ...{ City, Province, Country, Biography, FavoriteRegion, DreamWine },
    ...{ LCID, CurrencyCode, FrillURL, UserIntention, CollectionSize },
    ...{ Preferences, FeatureMemberships, AllFeatureFlags },
    ...memberCounts(store, member),
    PWHash: passwordHash(member),
    isEmailBounced: false,
    isInBetaList: false,
    TransactDate: store.clock.pacificNow(),
    AllWine: new Set(bottlesOfMember(store, iUser).map(({ purchase }) => purchase.iWine)).size,
    NoteViews: 0,
    Lists: 0,
    PublicLists: 0,
    Votes: store.notes.where('iUser', iUser).reduce((sum, { votes }) => sum + votes.length, 0),
    CanBrowseCellar: 1,
    PermissionStatus: 10,
    LocaleString: LOCALES.find(({ lcid }) => lcid === LCID)?.localeName ?? ENGLISH_US,
    iProfilePhoto: photoId(member),
    ProfilePhotoUrl: photo,
    ProfilePhotoThumbnailUrl: photo,
    ProfilePhotoWidth: PHOTO_SIZE.width,
    ProfilePhotoHeight: PHOTO_SIZE.height,
    RSSNote: '',
    RSSInv: '',
  };
}
