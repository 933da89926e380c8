import { useIntl } from 'react-intl';

import { ACTIVITY_POSTS } from '@/constants/activity';
import { Card } from '@/design-system/cards/Card';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { ReadMore } from '@/widgets/members/texts/ReadMore';
import { SocialCardHeader } from '@/widgets/wine/socialCards/SocialCardHeader';

import { CommentActionMenu } from './CommentActionMenu';
import { CommentCardReviewSummaryBlock, type CommentedReview } from './CommentCardReviewSummaryBlock';
import { readPostedDate } from './postedDate';

const messages = defineMessages({ commented: { id: '8kbh6Kar', defaultMessage: 'commented' } });

const SHOWN_LINES = 6;

type CommentCardProps = CommentedReview & {
  comment?: string;
  iComment: number;
  iCommentUser: number;
  name: string;
  profilePhotoUrl?: string | null;
  /** In the service's format: "YYYY-MM-DDTHH:mm:ss" in Pacific time. */
  postedDate?: string;
  isAuthor?: boolean;
  noteId: number;
  wineId: number;
  onPress?: () => void;
  /** For lists that show comments without their note. */
  showReview?: boolean;
  /** Of the note's author. */
  reviewProfilePhotoUrl?: string | null;
};

export function CommentCard({
  comment = '',
  iComment,
  iCommentUser,
  name,
  profilePhotoUrl,
  postedDate,
  isAuthor = false,
  noteId,
  wineId,
  onPress,
  showReview = false,
  reviewProfilePhotoUrl,
  ...review
}: CommentCardProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  return (
    <Card isResponsive={false} onPress={onPress} style={styles.card}>
      <SocialCardHeader
        actionText={formatMessage(messages.commented)}
        date={readPostedDate(postedDate)?.toISOString()}
        imageSrc={profilePhotoUrl}
        isAuthor={isAuthor}
        name={name}
        renderActionMenu={
          <CommentActionMenu
            commentDate={postedDate}
            commenterName={name}
            iComment={iComment}
            iCommentUser={iCommentUser}
            note={comment}
            noteId={noteId}
            userIsAuthor={isAuthor}
            wineId={wineId}
          />
        }
        showTime
        type={ACTIVITY_POSTS.COMMENT}
        userId={iCommentUser}
        wineId={wineId}
      />
      <ReadMore key={comment} numberOfLines={SHOWN_LINES}>
        {comment}
      </ReadMore>
      {showReview && (
        <CommentCardReviewSummaryBlock
          {...review}
          noteId={noteId}
          profilePhotoUrl={reviewProfilePhotoUrl}
          wineId={wineId}
        />
      )}
    </Card>
  );
}

const getStyles = themed(({ spacing }) => ({ card: { gap: spacing.baseAndAHalf, minHeight: 100 } }));
