import { defineMessages } from '@/utils/defineMessages';

/** What the three lists are called. */
export const messages = defineMessages({
  friendsNoCount: { defaultMessage: 'Friends', id: 'NUknhDtO' },
  followingNoCount: { defaultMessage: 'Following', id: 'cPIKU2Qd' },
  followerNoCount: { defaultMessage: 'Followers', id: 'pzTOmvqn' },
});

/** What stands in place of a list that could not be fetched. */
export const failures = {
  friends: defineMessages({
    title: { defaultMessage: 'Unable to Retrieve Friends', id: 'E66X1z8T' },
    message: { defaultMessage: 'Sorry, we were unable to fetch friends. Please try again later.', id: 'syoHegiR' },
  }),
  following: defineMessages({
    title: { defaultMessage: 'Unable to Retrieve Following', id: '7YhvNGm7' },
    message: { defaultMessage: 'Sorry, we were unable to fetch following. Please try again later.', id: 'CfsHi5Mc' },
  }),
  followers: defineMessages({
    title: { defaultMessage: 'Unable to Retrieve Followers', id: 'iuvTzfe2' },
    message: { defaultMessage: 'Sorry, we were unable to fetch followers. Please try again later.', id: 'K8yZ8mio' },
  }),
};

export const searchMessages = defineMessages({
  placeholder: { defaultMessage: 'Search friends and followers', id: 'ukUeHZm4' },
});
