import { defineMessages } from '@/utils/defineMessages';

export const messages = defineMessages({
  friendsNoCount: { defaultMessage: 'Friends', id: 'NUknhDtO' },
  followingNoCount: { defaultMessage: 'Following', id: 'cPIKU2Qd' },
  followerNoCount: { defaultMessage: 'Followers', id: 'pzTOmvqn' },
});

export const failures = defineMessages({
  friends: { defaultMessage: 'Unable to Retrieve Friends', id: 'E66X1z8T' },
  following: { defaultMessage: 'Unable to Retrieve Following', id: '7YhvNGm7' },
  followers: { defaultMessage: 'Unable to Retrieve Followers', id: 'iuvTzfe2' },
});

export const searchMessages = defineMessages({
  placeholder: { defaultMessage: 'Search friends and followers', id: 'ukUeHZm4' },
});
