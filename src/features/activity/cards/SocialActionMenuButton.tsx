import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ACTIVITY_POSTS, type ActivityPost } from '@/constants/activity';
import { ROUTES } from '@/constants/routes';
import { ThreeDotsButton } from '@/design-system/pressables/ThreeDotsButton';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { useOnPressAvatar } from '@/navigation/opening/useOnPressAvatar';
import { useOnPressReport } from '@/navigation/opening/useOnPressReport';
import { useSharing } from '@/navigation/webPages/useSharing';
import { defineMessages } from '@/utils/defineMessages';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';

const messages = defineMessages({
  viewWine: { defaultMessage: 'View Wine', id: '4fP/63SD' },
  shareWine: { defaultMessage: 'Share Wine', id: 'Q/IilizR' },
  viewDetails: { defaultMessage: 'View Details', id: 'N4ReBTfO' },
  addComment: { defaultMessage: 'Add Comment', id: '3KILzojd' },
  report: { defaultMessage: 'Report', id: 'x5Tz6MZH' },
  viewMember: { defaultMessage: 'View Member Profile', id: 'gCUgbLyZ' },
});

const MENU_LABEL = 'open card action menu';

type SocialActionMenuButtonProps = {
  type: ActivityPost;
  socialItem: ActivityFeedItem;
  isAuthor?: boolean;
  wineId?: number;
};

/** Menu of a feed card. Tasting notes have their own. */
export function SocialActionMenuButton({ type, socialItem, isAuthor = false, wineId }: SocialActionMenuButtonProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const pathName = useAppPathName();
  const openRoute = useOpenRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const { shareWine } = useSharing({ wineId });
  const { onPressAvatar } = useOnPressAvatar({ iUser: socialItem.iUser, isMyProfile: isAuthor });
  const { iNote, user } = socialItem;
  const { onPressReport } = useOnPressReport({
    reportInformation: {
      type: 'comment',
      iWine: wineId,
      iNote,
      iComment: socialItem.iComment,
      iCommentUser: user?.iUser,
      commenterName: user?.Name,
      commentDate: socialItem.TransactDate,
      comment: socialItem.Comment,
    },
  });

  const openComments = () => {
    if (wineId && iNote) openRoute(ROUTES.TASTING_NOTE_COMMENTS, { iWine: String(wineId), iNote: String(iNote) });
  };

  const isOnComments = pathName.replace(/^\//, '') === ROUTES.TASTING_NOTE_COMMENTS;
  const hasNote = type === ACTIVITY_POSTS.COMMENT && !isOnComments;
  const isStorage = type === ACTIVITY_POSTS.PURCHASE || type === ACTIVITY_POSTS.CONSUMED;
  const options = [
    !isOnComments && {
      label: formatMessage(messages.viewWine),
      onPress: () => navigateToWineDetails({ iWine: wineId }),
    },
    { label: formatMessage(messages.shareWine), onPress: () => void shareWine() },
    hasNote && { label: formatMessage(messages.viewDetails), onPress: openComments },
    hasNote && { label: formatMessage(messages.addComment), onPress: openComments },
    !isStorage && { label: formatMessage(messages.report), onPress: () => onPressReport() },
    { label: formatMessage(messages.viewMember), onPress: onPressAvatar },
  ].filter((option) => !!option);
  const { open } = useSelectSheet({ type: 'ActionMenu', options });

  const openMenu = () => {
    track(EVENTS.PRESS_REVIEW_CARD_BUTTON, {
      category: CATEGORIES.REVIEWS,
      action: ACTIONS.PRESS,
      entity: ENTITY.REVIEW_CARD_BUTTON,
      screen_name: pathName,
      label: 'more',
      isMyReview: isAuthor,
      variant: type,
    });
    open();
  };

  return <ThreeDotsButton accessibilityLabel={MENU_LABEL} isTop isTrailing onPress={openMenu} />;
}
