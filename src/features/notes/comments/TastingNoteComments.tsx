import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { View, type TextInput } from 'react-native';

import { CONTAINER_NAME } from '@/constants/analytics';
import { testTastingNoteCommentsScreen } from '@/constants/testIds';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import { isBusy } from '@/design-system/forms/useSending';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { useSetScreenHeader } from '@/design-system/headers/useSetScreenHeader';
import { createScrollWindow, ScrollWindowContext } from '@/design-system/lists/longRows/scrollWindow';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { NextFrame } from '@/design-system/scaffolding/NextFrame';
import { ScrollableSticky } from '@/design-system/scaffolding/ScrollableSticky';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { ErrorScreen } from '@/navigation/ErrorScreen';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { flag, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useSharing } from '@/navigation/webPages/useSharing';
import { focusField } from '@/platform/elements/overlay';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { selectCommentsByReviewId } from '@/store/notes/commentsSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { KeepOpenOnDeletionContext } from '@/widgets/notes/useConfirmDeleteComment';
import { useWine } from '@/widgets/wine/useWine';

import { CommentedNote } from './CommentedNote';
import { Comments } from './Comments';
import { Input } from './Input';
import { useClearPostedComment } from './useClearPostedComment';
import { useCommentedNote } from './useCommentedNote';
import { usePostComment } from './usePostComment';

const messages = defineMessages({
  placeholder: { id: 'ZV09AJ4/', defaultMessage: 'Leave a comment' },
  post: { id: 'eKv7yXEG', defaultMessage: 'Post' },
  failed: { defaultMessage: 'Unable to Retrieve Comments', id: '0fIqpwZb' },
  notFound: { defaultMessage: 'This review is no longer available.', id: '7ZZENsjr' },
});

const leaveTexts = defineMessages({
  title: { id: 'XkhV7U/F', defaultMessage: 'Finish your Comment?' },
  description: {
    id: 'UdbbnruW',
    defaultMessage:
      'A great wine is best enjoyed with good company and a thoughtful comment. By exiting now your current draft will be removed.',
  },
});

const SHARE_LABEL = 'share tasting note';

type CommentsScreenProps = { iWine: number; iNote: number; focusCommentInput: boolean };

function CommentsScreen({ iWine, iNote, focusCommentInput }: CommentsScreenProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const screenName = useAppPathName();
  const goBack = useGoBack();
  const { shareReview } = useSharing({ wineId: iWine, reviewId: iNote });
  const { note, status, hasLoaded, load, ...result } = useCommentedNote(iNote);
  // Until the wine has loaded, its name comes from the note's response, so that nothing moves later.
  const { wine = result.wine } = useWine({ iWine });
  const comments = useAppSelector((state) => selectCommentsByReviewId(state, iNote));
  const draft = useSavedDraft<string>('comment', iNote);
  const [comment, setComment] = useState(draft.restored ?? '');
  const { status: postStatus, post } = usePostComment({
    wineId: iWine,
    draft,
    onPosted: goBack,
    // The note was deleted while the member was writing.
    onMissing: () => void load(),
  });
  const input = useRef<TextInput>(null);
  const [scrollWindow] = useState(createScrollWindow);

  const hasDraft = !!comment && postStatus !== 'sent' && status !== 'notFound';
  const leave = useConfirmLeaving({
    texts: leaveTexts,
    hasDraft: () => hasDraft,
    status: postStatus,
    discard: draft.discard,
    leave: goBack,
  });
  useSetScreenHeader({
    backOverride: leave,
    rightActions: (
      <ScreenHeaderAction
        accessibilityLabel={SHARE_LABEL}
        icon="Export"
        isTrailing
        onPress={() => void shareReview({ containerName: CONTAINER_NAME.TASTING_NOTE_COMMENTS })}
        variant="icon"
      />
    ),
  });

  const write = (text: string) => {
    setComment(text);
    if (text) draft.save(text);
    else draft.discard();
  };

  const sent = { textId: draft.textId, text: comment, isSending: postStatus === 'sending' };
  useClearPostedComment(comments, sent, () => {
    input.current?.clear();
    write('');
  });

  const isWineNamed = !!wine || !!note?.Wine;
  const isWaiting = status === 'loading' && !(note && isWineNamed);
  const isThreadLoaded = hasLoaded || comments.length > 0;
  // Only once the thread has loaded: it shows whether an earlier attempt, whose response was lost, was posted.
  const isOpenForComments = !isWaiting && isThreadLoaded && !!note?.AllowComments;

  if (status === 'notFound') return <ErrorScreen message={formatMessage(messages.notFound)} />;
  if (isWaiting) return <LoadingSpinner />;

  const thread = (
    <ScrollWindowContext value={scrollWindow}>
      <View ref={(view) => scrollWindow.setContent(view)}>
        {note && <CommentedNote iWine={iWine} note={note} onAddComment={() => focusField(input.current)} wine={wine} />}
        {status === 'failed' && !isThreadLoaded && (
          <FailedLoad onRetry={() => void load()} title={formatMessage(messages.failed)} />
        )}
        {status === 'loading' && !isThreadLoaded && <LoadingSpinner size="card" />}
        <NextFrame>
          {isThreadLoaded && (
            <KeepOpenOnDeletionContext value={hasDraft}>
              <Comments comments={comments} />
            </KeepOpenOnDeletionContext>
          )}
        </NextFrame>
      </View>
    </ScrollWindowContext>
  );

  const renderFooter = () => (
    <Input
      // Only a new field takes the focus, and "Add Comment" may return to a thread that was opened without it.
      key={String(focusCommentInput)}
      analyticsMeta={{ screen_name: screenName, iWine: String(iWine) }}
      autoFocus={focusCommentInput}
      buttonProps={{
        label: formatMessage(messages.post),
        onPress: () => note && void post(note, comment),
        loading: isBusy(postStatus),
        disabled: !comment,
      }}
      onChangeText={write}
      placeholder={formatMessage(messages.placeholder)}
      ref={input}
      value={comment}
    />
  );

  return (
    <ScrollableSticky
      footerViewProps={{ style: styles.footer }}
      renderFooter={isOpenForComments ? renderFooter : undefined}
      renderMiddle={() => thread}
      scrollViewProps={{
        onLayout: ({ nativeEvent }) => scrollWindow.resize(nativeEvent.layout.height),
        onScroll: ({ nativeEvent }) => scrollWindow.scrollTo(nativeEvent.contentOffset.y),
        scrollEventThrottle: 16,
      }}
      shouldFooterStickToKeyboard
      testID={testTastingNoteCommentsScreen}
    />
  );
}

export const TastingNoteComments = withConfirmationModal(
  withRouteParams({ iWine: integer, iNote: integer, focusCommentInput: flag }, (params) => (
    // A draft for one note must never be posted under another.
    <CommentsScreen key={params.iNote} {...params} />
  )),
);

const getStyles = themed(({ colors, spacing }) => ({
  footer: {
    borderTopColor: colors.gray[300],
    borderTopWidth: spacing.hairline,
    paddingHorizontal: spacing.large,
    paddingTop: spacing.large,
  },
}));
