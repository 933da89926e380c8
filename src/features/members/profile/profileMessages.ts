import { defineMessages } from '@/utils/defineMessages';

export const profileMessages = defineMessages({
  collection: { defaultMessage: 'Collection', id: 'phAZoj/l' },
  edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' },
  activity: { defaultMessage: 'Activity', id: 'ZmlNQ3tl' },
  reviews: { defaultMessage: 'Reviews', id: 'dUxyza4P' },
  comments: { defaultMessage: 'Comments', id: 'wCgTu5Lc' },
  community: { defaultMessage: 'Community', id: '4CrCbDFx' },
  friends: { defaultMessage: 'Friends', id: 'NUknhDtO' },
  following: { defaultMessage: 'Following', id: 'cPIKU2Qd' },
  followers: { defaultMessage: 'Followers', id: 'pzTOmvqn' },
  charts: { defaultMessage: 'My Charts', id: 'IPMMsDh2' },
  favoriteRegion: { defaultMessage: 'Favorite Region:', id: 'KLZ5UYw2' },
  dreamWine: { defaultMessage: 'Dream Wine:', id: 'uYe21716' },
  inCellar: { defaultMessage: 'In Cellar', id: 'g9nTE0Aw' },
  pendingDelivery: { defaultMessage: 'Pending Delivery', id: 'a7QckxXE' },
  consumed: { defaultMessage: 'Consumed', id: 'hXTHFlcq' },
  verifyEmail: { defaultMessage: 'Verify your account to edit your profile.', id: 'DU2+OTqG' },
  userHasDisabledPublicCellarAccess: {
    defaultMessage: 'This user has disabled public access to their cellar. Connect as a friend to request access.',
    id: '0ou67B2n',
  },
  userHasDisabledAllCellarAccess: { defaultMessage: 'This user has disabled access to their cellar.', id: 'z820lCpg' },
});
