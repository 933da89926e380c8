import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { WineReview } from '@/api/records/note';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testOpenCommentsButton } from '@/constants/testIds';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOnPressToggleHelpfulVote } from '@/widgets/notes/useOnPressToggleHelpfulVote';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';
import { defineMessages } from '@/utils/defineMessages';

import { SocialFooterButton } from './SocialFooterButton';

const messages = defineMessages({ translate: { id: 'wCy/TcV0', defaultMessage: 'Translate' } });

const HELPFUL_META = { label: 'helpful', category: CATEGORIES.REVIEWS, entity: ENTITY.REVIEW_CARD_BUTTON };

type SocialCardFooterProps = {
  note: WineReview;
  wineId?: number;
  userIsOwner?: boolean;
  onPressTranslate: () => void;
  isLoadingTranslation?: boolean;
  /** Replaces opening the comments. */
  onAddComment?: () => void;
};

export function SocialCardFooter({
  note,
  wineId,
  userIsOwner,
  onPressTranslate,
  isLoadingTranslation,
  onAddComment,
}: SocialCardFooterProps) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const readRoute = useReadRoute();
  const openRoute = useOpenRoute();
  const { onPressToggleHelpfulVote } = useOnPressToggleHelpfulVote({ wineId, note, meta: HELPFUL_META });
  const { iNote, Helpful, Votes = 0, Comments = 0 } = note;

  const openComments = () => {
    if (!wineId || !iNote) return;
    track(EVENTS.PRESS_REVIEW_CARD_BUTTON, {
      category: CATEGORIES.REVIEWS,
      action: ACTIONS.PRESS,
      entity: ENTITY.REVIEW_CARD_BUTTON,
      screen_name: readRoute().pathName,
      label: 'comments',
      iWine: wineId,
      iNote,
      currentNumberOfComments: Comments,
    });
    if (onAddComment) {
      onAddComment();
      return;
    }
    openRoute(ROUTES.TASTING_NOTE_COMMENTS, {
      iWine: String(wineId),
      iNote: String(iNote),
      focusCommentInput: 'true',
    });
  };

  return (
    <View style={styles.row}>
      <View style={styles.start}>
        <SocialFooterButton
          accessibilityHint="vote as helpful"
          color={Helpful ? colors.primary : undefined}
          disabled={userIsOwner}
          icon={Helpful ? 'ThumbsUpFill' : 'ThumbsUp'}
          iconColor={Helpful ? colors.primary : undefined}
          label={String(Votes)}
          onPress={onPressToggleHelpfulVote}
          selected={!!Helpful}
          testID="vote"
        />
        {!!note.AllowComments && (
          <SocialFooterButton
            accessibilityHint="view comments"
            icon="Chat"
            label={String(Comments)}
            onPress={openComments}
            testID={testOpenCommentsButton}
          />
        )}
      </View>
      {!!note.TastingNotes && (
        <SocialFooterButton
          color={colors.gray[500]}
          isLoading={isLoadingTranslation}
          label={formatMessage(messages.translate)}
          onPress={onPressTranslate}
          testID="translate-comment"
        />
      )}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: {
    alignItems: 'center',
    columnGap: spacing.large,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
  },
  start: { flexDirection: 'row', gap: spacing.large },
}));
