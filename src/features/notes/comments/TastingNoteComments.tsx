import { pick } from 'es-toolkit/object/pick';
import { useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { useWindowDimensions, View, type TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { WineReview } from '@/api/records/note';
import { CONTAINER_NAME } from '@/constants/analytics';
import { testTastingNoteCommentsScreen } from '@/constants/testIds';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useAskBeforeLeaving } from '@/design-system/dialogs/useAskBeforeLeaving';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { useSetScreenHeader } from '@/design-system/headers/useSetScreenHeader';
import { createScrollWindow, ScrollWindowContext } from '@/design-system/lists/longRows/scrollWindow';
import { Loading } from '@/design-system/scaffolding/Loading';
import { ScrollableSticky } from '@/design-system/scaffolding/ScrollableSticky';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { DeadEnd } from '@/navigation/DeadEnd';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { flag, wholeNumber } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useSharing } from '@/navigation/webPages/useSharing';
import { selectUserId } from '@/store/members/usersSlice';
import { selectCommentsByReviewId } from '@/store/notes/commentsSlice';
import { useAppSelector } from '@/store/store';
import type { Wine as WineOfNote } from '@/store/wines/model/mapWineResponse';
import { defineMessages } from '@/utils/defineMessages';
import { StaysOnDeletionContext } from '@/widgets/notes/useConfirmDeleteComment';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';
import { useWine } from '@/widgets/wine/useWine';

import { Comments } from './Comments';
import { Input } from './Input';
import { useCommentedNote } from './useCommentedNote';
import { usePostComment } from './usePostComment';

const messages = defineMessages({
  oneComment: { id: 'GnC4e1oN', defaultMessage: '1 Comment' },
  comments: { id: '197JmR19', defaultMessage: '{totalComments} Comments' },
  placeholder: { id: 'ZV09AJ4/', defaultMessage: 'Leave a comment' },
  post: { id: 'eKv7yXEG', defaultMessage: 'Post' },
  failed: { defaultMessage: 'Unable to load the comments', id: 'k9BSzf/i' },
  failedMessage: { defaultMessage: 'Check your connection and try again.', id: 'xUnZ3uBJ' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
  gone: { defaultMessage: 'This review is no longer available.', id: '7ZZENsjr' },
});

const leaveTexts = defineMessages({
  title: { id: 'XkhV7U/F', defaultMessage: 'Finish your Comment?' },
  description: {
    id: 'UdbbnruW',
    defaultMessage:
      'A great wine is best enjoyed with good company and a thoughtful comment. By exiting now your current draft will be removed.',
  },
  stay: { id: 'U7peHuFM', defaultMessage: 'Return to Finish' },
  leave: { id: 'fnihsYMJ', defaultMessage: 'Leave' },
});

const WINE_FIELDS = [
  'Appellation',
  'Color',
  'Country',
  'Locale',
  'Region',
  'SubRegion',
  'Varietal',
  'Vintage',
  'Wine',
] as const;

const SHARE_LABEL = 'share tasting note';

type CommentsScreenProps = { iWine: number; iNote: number; focusCommentInput: boolean };

function CommentsScreen({ iWine, iNote, focusCommentInput }: CommentsScreenProps) {
  const theme = useCustomTheme();
  const { spacing } = theme;
  const styles = getStyles(theme);
  const { bottom } = useSafeAreaInsets();
  const { formatMessage } = useIntl();
  const { height } = useWindowDimensions();
  const screenName = useAppPathName();
  const goBack = useGoBack();
  const { shareReview } = useSharing({ wineId: iWine, reviewId: iNote });
  const { note, status, hasLoaded, load } = useCommentedNote(iNote);
  const { wine } = useWine({ iWine });
  const comments = useAppSelector((state) => selectCommentsByReviewId(state, iNote));
  const [draft, setDraft] = useState('');
  const { status: postStatus, post } = usePostComment(iWine, goBack);
  const input = useRef<TextInput>(null);
  const [scrollWindow] = useState(createScrollWindow);

  const hasDraft = !!draft && postStatus !== 'posted' && status !== 'gone';
  const leave = useAskBeforeLeaving({ texts: leaveTexts, hasDraft: () => hasDraft, leave: goBack });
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

  // Until the thread is known, nobody could tell whether a comment whose answer was lost is in it.
  const isOpenForComments = hasLoaded && !!note?.AllowComments;
  useEffect(() => {
    if (focusCommentInput && isOpenForComments) input.current?.focus();
  }, [focusCommentInput, isOpenForComments]);

  if (status === 'gone') return <DeadEnd message={formatMessage(messages.gone)} />;
  const isWineNamed = !!wine || !!note?.Wine;
  if (status === 'loading' && !(note && isWineNamed)) return <Loading style={{ paddingBottom: height / 4 }} />;

  const thread = (
    <ScrollWindowContext value={scrollWindow}>
      <View ref={(view) => scrollWindow.setContent(view)}>
        {note && <CommentedNote iWine={iWine} note={note} onAddComment={() => input.current?.focus()} wine={wine} />}
        {status === 'failed' && !hasLoaded && (
          <EmptyScreen
            buttons={<EmptyScreenButton label={formatMessage(messages.retry)} onPress={() => void load()} />}
            message={formatMessage(messages.failedMessage)}
            title={formatMessage(messages.failed)}
          />
        )}
        {status === 'loading' && !comments.length && <ActivityIndicator style={styles.spinner} />}
        {(hasLoaded || comments.length > 0) && (
          <>
            <Text accessibilityRole="header" style={styles.heading} variant="headlineMedium">
              {comments.length === 1
                ? formatMessage(messages.oneComment)
                : formatMessage(messages.comments, { totalComments: comments.length })}
            </Text>
            <StaysOnDeletionContext value={hasDraft}>
              <Comments comments={[...comments].reverse()} />
            </StaysOnDeletionContext>
          </>
        )}
      </View>
    </ScrollWindowContext>
  );

  const renderFooter = () => (
    <Input
      analyticsMeta={{ screen_name: screenName, iWine: String(iWine) }}
      buttonProps={{
        label: formatMessage(messages.post),
        onPress: () => note && void post(note, draft),
        loading: postStatus !== 'idle',
        disabled: !draft,
      }}
      onChangeText={setDraft}
      placeholder={formatMessage(messages.placeholder)}
      ref={input}
      value={draft}
    />
  );

  return (
    <ScrollableSticky
      footerViewProps={{ style: [styles.footer, { paddingBottom: bottom || spacing.large }] }}
      renderFooter={isOpenForComments ? renderFooter : undefined}
      renderMiddle={() => thread}
      scrollViewProps={{
        onLayout: ({ nativeEvent }) => scrollWindow.resize(nativeEvent.layout.height),
        onScroll: ({ nativeEvent }) => scrollWindow.scrollTo(nativeEvent.contentOffset.y),
      }}
      shouldFooterStickToKeyboard
      testID={testTastingNoteCommentsScreen}
    />
  );
}

type CommentedNoteProps = { iWine: number; note: WineReview; wine?: WineOfNote; onAddComment: () => void };

function CommentedNote({ iWine, note, wine, onAddComment }: CommentedNoteProps) {
  const userId = useAppSelector(selectUserId);
  // Notes of a single wine don't name it.
  const identity = wine && { ...pick(wine, WINE_FIELDS), LabelImages: wine.LabelImages };
  return (
    <ReviewCard
      addCommentActionMenuOverride={onAddComment}
      fullwidth
      isAuthor={!!userId && note.iUser === userId}
      note={{ ...note, ...identity }}
      shouldIgnoreCardPress
      shouldUseWineNavigationPush
      truncateReview={false}
      wineId={iWine}
    />
  );
}

/** One tasting note with all that members have said about it. */
export const TastingNoteComments = withConfirmationModal(
  withRouteParams({ iWine: wholeNumber, iNote: wholeNumber, focusCommentInput: flag }, (params) => (
    // A draft for one note must never be posted under another.
    <CommentsScreen key={params.iNote} {...params} />
  )),
);

const getStyles = themed(({ colors, spacing }) => ({
  spinner: { paddingVertical: spacing.extraLarge },
  heading: { padding: spacing.large },
  footer: {
    borderTopColor: colors.gray[300],
    borderTopWidth: spacing.hairline,
    paddingHorizontal: spacing.large,
    paddingTop: spacing.large,
  },
}));
