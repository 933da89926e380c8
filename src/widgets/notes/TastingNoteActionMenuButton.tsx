import { useIntl } from 'react-intl';

import type { WineReview } from '@/api/records/note';
import { CONTAINER_NAME, ENTITY } from '@/constants/analytics';
import { ACTIVITY_POSTS } from '@/constants/activity';
import { ROUTES } from '@/constants/routes';
import {
  testActionMenuDeleteNoteButton,
  testActionMenuEditNoteButton,
  testTastingNoteActionMenuButton,
} from '@/constants/testIds';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import type { ActionMenuItemProps } from '@/design-system/sheets/choices/SelectSheetRequest';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useOnPressReport } from '@/navigation/opening/useOnPressReport';
import { useSharing } from '@/navigation/webPages/useSharing';
import { defineMessages } from '@/utils/defineMessages';

import { NoteMenuButton } from './NoteMenuButton';
import { useConfirmDeleteNote } from './useConfirmDeleteNote';
import { useOnPressToggleHelpfulVote } from './useOnPressToggleHelpfulVote';

const messages = defineMessages({
  share: { id: 'Qg6zbxV1', defaultMessage: 'Share' },
  edit: { id: 'scOsqLYz', defaultMessage: 'Edit' },
  delete: { id: 'fqeobNnv', defaultMessage: 'Delete' },
  addComment: { id: 'rIBWEX7s', defaultMessage: 'Add Comment' },
  vote: { id: 'WMzl4Ooh', defaultMessage: 'Vote as Helpful' },
  removeVote: { id: 'yoFy24Qw', defaultMessage: 'Remove Helpful Vote' },
  report: { id: 'UK4K8SnE', defaultMessage: 'Report an issue' },
});

const MENU_LABEL = 'open review action menu';

type NoteMenuProps = { note: WineReview; wineId?: number };

type ReaderMenuProps = NoteMenuProps & {
  /** Fallback for notes without `AllowComments`. */
  allowComments?: boolean;
  /** The member has voted for the note. */
  helpful?: boolean;
  addCommentActionMenuOverride?: () => void;
};

type TastingNoteActionMenuButtonProps = ReaderMenuProps & { isAuthor?: boolean };

export const TastingNoteActionMenuButton = ({ isAuthor = false, ...props }: TastingNoteActionMenuButtonProps) =>
  isAuthor ? <AuthorMenu note={props.note} wineId={props.wineId} /> : <ReaderMenu {...props} />;

function useShareOption({ iNote }: WineReview): ActionMenuItemProps {
  const { formatMessage } = useIntl();
  const { shareReview } = useSharing({ reviewId: iNote });
  return {
    icon: 'Export',
    label: formatMessage(messages.share),
    onPress: () => void shareReview({ containerName: CONTAINER_NAME.REVIEW_ACTION_SHEET }),
  };
}

// Only the author's menu has a dialog, because few notes in a list are the member's own.
const AuthorMenu = withConfirmationModal(function AuthorMenu({ note, wineId }: NoteMenuProps) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const share = useShareOption(note);
  const { showDeleteModal } = useConfirmDeleteNote({ wineId, noteId: note.iNote });

  const edit = () => {
    if (!wineId || !note.iNote) return;
    openRoute(ROUTES.EDIT_TASTING_NOTE, { wineId: String(wineId), note: JSON.stringify(note) });
  };

  const options = [
    share,
    {
      icon: 'NotePencil',
      label: formatMessage(messages.edit),
      onPress: edit,
      testID: testActionMenuEditNoteButton,
    },
    {
      icon: 'Trash',
      isDestructive: true,
      label: formatMessage(messages.delete),
      onPress: showDeleteModal,
      testID: testActionMenuDeleteNoteButton,
    },
  ];
  return <MenuButton isAuthor options={options} />;
});

function ReaderMenu({ note, wineId, allowComments, helpful, addCommentActionMenuOverride }: ReaderMenuProps) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const share = useShareOption(note);
  const { onPressToggleHelpfulVote } = useOnPressToggleHelpfulVote({ wineId, note });
  const { onPressReport } = useOnPressReport({
    reportInformation: {
      type: 'note',
      iWine: note.iWine,
      iNote: note.iNote,
      iNoteUser: note.iUser,
      tasterName: note.Name,
      noteComment: note.TastingNotes,
      rating: note.Rating,
      tastingDate: note.TastingDate,
    },
  });

  const addComment = () => {
    if (!wineId || !note.iNote) return;
    if (addCommentActionMenuOverride) {
      addCommentActionMenuOverride();
      return;
    }
    const params = { iWine: String(wineId), iNote: String(note.iNote), focusCommentInput: 'true' };
    openRoute(ROUTES.TASTING_NOTE_COMMENTS, params);
  };

  const options = [
    share,
    ...((note.AllowComments ?? allowComments)
      ? [{ icon: 'Chat', label: formatMessage(messages.addComment), onPress: addComment }]
      : []),
    {
      icon: 'ThumbsUp',
      label: formatMessage(helpful ? messages.removeVote : messages.vote),
      onPress: onPressToggleHelpfulVote,
    },
    { icon: 'Flag', label: formatMessage(messages.report), onPress: () => onPressReport() },
  ];
  return <MenuButton options={options} />;
}

const MenuButton = (props: { isAuthor?: boolean; options: ActionMenuItemProps[] }) => (
  <NoteMenuButton
    {...props}
    accessibilityLabel={MENU_LABEL}
    containerName={CONTAINER_NAME.REVIEW_ACTION_SHEET}
    entity={ENTITY.REVIEW_CARD_BUTTON}
    testID={testTastingNoteActionMenuButton}
    variant={ACTIVITY_POSTS.NOTE}
  />
);
