import type { MessageDescriptor } from 'react-intl';

import type { AlertSettings } from '@/api/records/settings';
import { defineMessages } from '@/utils/defineMessages';

export type AlertKey = keyof AlertSettings;

export type NotificationCategory = {
  /** Name in the icon font. */
  icon: string;
  label: MessageDescriptor;
  headerText: MessageDescriptor;
  descriptionText: MessageDescriptor;
  emailSettingKey?: AlertKey;
  pushSettingKey?: AlertKey;
};

export type NotificationSection = {
  title: MessageDescriptor;
  subtitle: MessageDescriptor;
  categories: readonly NotificationCategory[];
};

const sections = defineMessages({
  service: { defaultMessage: 'From Quorvel', id: 'bEY+cREq' },
  serviceSubtitle: { defaultMessage: 'Updates and announcements from Quorvel.', id: '3eCfdrbW' },
  community: { defaultMessage: 'From Your Community', id: 'Mdsl/EUh' },
  communitySubtitle: { defaultMessage: 'Updates from your community and their activity.', id: 'ag7FRtKH' },
});

const labels = defineMessages({
  insights: { defaultMessage: 'Wine Data and Insights', id: 'GU3uub4f' },
  tips: { defaultMessage: 'Navigation and Productivity Tips', id: 'bympK3S9' },
  newsletters: { defaultMessage: 'Quorvel Newsletters', id: 'xBOfV1E6' },
  plans: { defaultMessage: 'Quorvel Product Plans and Updates', id: 'a3TgXa3+' },
  partners: { defaultMessage: 'Partner News and Offers', id: 'M5J60TO6' },
  account: { defaultMessage: 'Account Updates', id: 'GwlrGGWh' },
  friends: { defaultMessage: 'Friend and Fan Notifications', id: 'DSIskj3L' },
  comments: { defaultMessage: 'Comments and Replies on Tasting Notes', id: '7TzgXfj0' },
  messages: { defaultMessage: 'Public Messages', id: 'g5j27kFj' },
});

const headers = defineMessages({
  insights: { defaultMessage: 'Wine data and insights', id: '2VjYrYzk' },
  tips: { defaultMessage: 'Navigation and productivity tips', id: 'RiVeRQfk' },
  newsletters: { defaultMessage: 'Quorvel newsletters', id: '7WQPDdDz' },
  plans: { defaultMessage: 'Quorvel product plans and updates', id: 'smLbPoMf' },
  partners: { defaultMessage: 'Partner news and offers', id: 'CwFzRt1X' },
  account: { defaultMessage: 'Account updates', id: 'gSVU9F5n' },
  friends: { defaultMessage: 'Fan and friend notifications', id: 'JaEAbBlD' },
  comments: { defaultMessage: 'Comments and replies on tasting notes', id: 'sto0QCqv' },
  messages: { defaultMessage: 'Public messages', id: 'xD5NrlRH' },
});

const descriptions = defineMessages({
  insights: { defaultMessage: 'Get community data and insights into your collection.', id: 'c/8nv+5/' },
  tips: { defaultMessage: 'Get helpful tips from Quorvel.', id: 'sg513tSl' },
  newsletters: { defaultMessage: 'Get news and announcements from Quorvel.', id: 'IXyryAzn' },
  plans: { defaultMessage: 'Receive product news and feature updates.', id: 'vaa8qSf+' },
  partners: { defaultMessage: 'Get exclusive special offers from Quorvel partners.', id: 'uwSWPfNC' },
  account: { defaultMessage: 'Receive account notifications from Quorvel.', id: 'WtNBUZOu' },
  friends: { defaultMessage: 'Get notifications for friend requests and new followers.', id: 'EFOtnG9C' },
  comments: {
    defaultMessage: 'Get notifications for comments on your tasting notes and replies to your comments.',
    id: 'OzFnMe6q',
  },
  messages: { defaultMessage: 'Get notifications for public messages from other members.', id: '3FDAsRWT' },
});

const category = (
  name: keyof typeof labels,
  icon: string,
  keys: Pick<NotificationCategory, 'emailSettingKey' | 'pushSettingKey'>,
): NotificationCategory => ({
  icon,
  label: labels[name],
  headerText: headers[name],
  descriptionText: descriptions[name],
  ...keys,
});

export const notificationSections: readonly NotificationSection[] = [
  {
    title: sections.service,
    subtitle: sections.serviceSubtitle,
    categories: [
      category('insights', 'TwoBottles', { emailSettingKey: 'wineInsights', pushSettingKey: 'wineInsightsPush' }),
      category('tips', 'Info', { emailSettingKey: 'productTips' }),
      category('newsletters', 'Article', { emailSettingKey: 'siteNews' }),
      category('plans', 'Megaphone', { emailSettingKey: 'productUpdates' }),
      category('partners', 'Tag', { emailSettingKey: 'partnerOffers' }),
      category('account', 'UserSwitch', { pushSettingKey: 'accountUpdatesPush' }),
    ],
  },
  {
    title: sections.community,
    subtitle: sections.communitySubtitle,
    categories: [
      category('friends', 'Users', { emailSettingKey: 'friendRequest', pushSettingKey: 'friendRequestPush' }),
      category('comments', 'ChatText', { emailSettingKey: 'newComment', pushSettingKey: 'newCommentPush' }),
      category('messages', 'Chats', { emailSettingKey: 'publicMessage' }),
    ],
  },
];

export const alertKeys = notificationSections.flatMap(({ categories }) =>
  categories.flatMap(({ emailSettingKey, pushSettingKey }) => [emailSettingKey ?? [], pushSettingKey ?? []].flat()),
);
