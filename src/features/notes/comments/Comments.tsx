import { View } from 'react-native';

import { LongRows } from '@/design-system/lists/longRows/LongRows';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectUserId } from '@/store/members/usersSlice';
import type { UserComment } from '@/store/notes/model/userComment';
import { useAppSelector } from '@/store/store';
import { CommentCard } from '@/widgets/notes/CommentCard';

const ESTIMATED_HEIGHT = 120;

/** The thread below a note. */
export function Comments({ comments }: { comments: readonly UserComment[] }) {
  const styles = getStyles(useCustomTheme());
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
  return <LongRows estimatedRowHeight={ESTIMATED_HEIGHT} renderRow={renderComment} rows={comments} />;
}

const getStyles = themed(({ spacing }) => ({ row: { paddingBottom: spacing.base, paddingHorizontal: spacing.large } }));
