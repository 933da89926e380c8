import { useIntl } from 'react-intl';

import type { WineReview } from '@/api/records/note';
import { ACTIVITY_POSTS } from '@/constants/activity';
import { Card } from '@/design-system/cards/Card';
import { Text } from '@/design-system/text/Text';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { defineMessages } from '@/utils/defineMessages';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

import { WineCommentBlock } from './WineCommentBlock';
import { WineStorageBlock } from './WineStorageBlock';

const messages = defineMessages({ postedReview: { defaultMessage: 'posted a review', id: 't8QJhclh' } });

/** The feed contains only a part of the note, so the card hides votes and comments. */
const toNote = ({ user, ...item }: ActivityFeedItem) =>
  ({ ...user, ...item, LabelImages: [] }) as unknown as WineReview;

export function FollowingFeedCard({ item }: { item: ActivityFeedItem }) {
  const { formatMessage } = useIntl();
  switch (item.ObjectType) {
    case ACTIVITY_POSTS.PURCHASE:
    case ACTIVITY_POSTS.CONSUMED:
      return <WineStorageBlock storageAction={item} />;
    case ACTIVITY_POSTS.COMMENT:
      return <WineCommentBlock comment={item} />;
    case ACTIVITY_POSTS.NOTE:
      return (
        <ReviewCard
          actionText={formatMessage(messages.postedReview)}
          disableFooterActions
          fullwidth
          note={toNote(item)}
          wineId={item.iWine}
        />
      );
    default:
      return item.ObjectType ? (
        <Card>
          <Text>{item.ObjectType}</Text>
        </Card>
      ) : null;
  }
}
