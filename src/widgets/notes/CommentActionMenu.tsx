import { useIntl } from 'react-intl';

import { CONTAINER_NAME, ENTITY } from '@/constants/analytics';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import type { ActionMenuItemProps } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useOnPressReport } from '@/navigation/opening/useOnPressReport';
import { useSharing } from '@/navigation/webPages/useSharing';
import { defineMessages } from '@/utils/defineMessages';

import { NoteMenuButton } from './NoteMenuButton';
import { isDeletable } from './postedDate';
import { useConfirmDeleteComment } from './useConfirmDeleteComment';

const messages = defineMessages({
  share: { id: 'LKWLPCG8', defaultMessage: 'Share' },
  delete: { id: '5AEUxl3O', defaultMessage: 'Delete' },
  report: { id: 'UK4K8SnE', defaultMessage: 'Report an issue' },
});

const MENU_LABEL = 'open comment action menu';

type CommentMenuProps = {
  iComment: number;
  iCommentUser: number;
  commenterName: string;
  /** In the service's format. */
  commentDate?: string;
  /** The comment's text. */
  note: string;
  noteId: number;
  wineId: number;
};

type CommentActionMenuProps = CommentMenuProps & { userIsAuthor: boolean };

export const CommentActionMenu = ({ userIsAuthor, ...props }: CommentActionMenuProps) =>
  userIsAuthor ? <AuthorMenu {...props} /> : <ReaderMenu {...props} />;

// Only authors can delete a comment, so the other menus don't mount the confirmation dialog.
const AuthorMenu = withConfirmationModal(function AuthorMenu(comment: CommentMenuProps) {
  const { iComment, commentDate, noteId, wineId } = comment;
  const { formatMessage } = useIntl();
  const { shareReview } = useSharing({ reviewId: noteId });
  const { showDeleteModal } = useConfirmDeleteComment({ wineId, noteId, commentId: iComment });

  const options: ActionMenuItemProps[] = [
    {
      icon: 'Export',
      label: formatMessage(messages.share),
      onPress: () => void shareReview({ containerName: CONTAINER_NAME.COMMENT_ACTION_SHEET }),
    },
  ];
  if (isDeletable(commentDate)) {
    options.push({
      icon: 'Trash',
      isDestructive: true,
      label: formatMessage(messages.delete),
      onPress: showDeleteModal,
    });
  }
  return <MenuButton isAuthor options={options} />;
});

function ReaderMenu(comment: CommentMenuProps) {
  const { formatMessage } = useIntl();
  const { onPressReport } = useOnPressReport({
    reportInformation: {
      type: 'comment',
      comment: comment.note,
      commenterName: comment.commenterName,
      commentDate: comment.commentDate,
      iCommentUser: comment.iCommentUser,
      iComment: comment.iComment,
      iWine: comment.wineId,
      iNote: comment.noteId,
    },
  });
  return (
    <MenuButton options={[{ icon: 'Flag', label: formatMessage(messages.report), onPress: () => onPressReport() }]} />
  );
}

const MenuButton = (props: { isAuthor?: boolean; options: ActionMenuItemProps[] }) => (
  <NoteMenuButton
    {...props}
    accessibilityLabel={MENU_LABEL}
    containerName={CONTAINER_NAME.COMMENT_ACTION_SHEET}
    entity={ENTITY.BUTTON}
  />
);
