import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { LongRows } from '@/design-system/lists/longRows/LongRows';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { selectUserId } from '@/store/members/usersSlice';
import type { UserComment } from '@/store/notes/model/userComment';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { CommentCard } from '@/widgets/notes/CommentCard';

const messages = defineMessages({
  oneComment: { id: 'GnC4e1oN', defaultMessage: '1 Comment' },
  comments: { id: '197JmR19', defaultMessage: '{totalComments} Comments' },
});

const ESTIMATED_HEIGHT = 120;

/** The thread below a note, oldest first. `comments` are sorted as in the store: newest first. */
export function Comments({ comments }: { comments: readonly UserComment[] }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const isTabletLandscape = useIsTabletLandscape();
  const userId = useAppSelector(selectUserId);

  const renderComment = (comment: UserComment) => (
    <View key={comment.iComment} style={styles.row}>
      <CommentCard
        comment={comment.Comment}
        iComment={comment.iComment}
        iCommentUser={comment.iUser}
        isAuthor={!!userId && comment.iUser === userId}
        name={comment.Name}
        noteId={comment.iNote}
        postedDate={comment.PostedDate}
        profilePhotoUrl={comment.ProfilePhotoUrl}
        wineId={comment.iWine}
      />
    </View>
  );
  return (
    // On tablets in landscape, the thread aligns with the frame of the note.
    <View style={!isTabletLandscape && containerStyles.horizontalPadding}>
      <Text accessibilityRole="header" style={styles.heading} variant="headlineMedium">
        {comments.length === 1
          ? formatMessage(messages.oneComment)
          : formatMessage(messages.comments, { totalComments: comments.length })}
      </Text>
      <LongRows estimatedRowHeight={ESTIMATED_HEIGHT} renderRow={renderComment} rows={[...comments].reverse()} />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  heading: { paddingVertical: spacing.large },
  row: { paddingBottom: spacing.base },
}));
