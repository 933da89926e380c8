import { FormattedMessage, useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIVITY_POSTS } from '@/constants/activity';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Card } from '@/design-system/cards/Card';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { selectUserId } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { ReadMore } from '@/widgets/members/texts/ReadMore';
import { SocialCardHeader } from '@/widgets/wine/socialCards/SocialCardHeader';
import { socialCardMessages } from '@/widgets/wine/socialCards/socialCardMessages';
import { getSocialCardStyles } from '@/widgets/wine/socialCards/socialCardStyles';
import { WineNameLink } from '@/widgets/wine/socialCards/WineNameLink';

import { SocialActionMenuButton } from './SocialActionMenuButton';

const SHOWN_LINES = 6;

/** A member's reply to a tasting note. */
export function WineCommentBlock({ comment }: { comment: ActivityFeedItem }) {
  const styles = getSocialCardStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const { TransactDate, Rating, Locale, Wine, Vintage, iWine, iNote, Comment, user } = comment;
  const isAuthor = useAppSelector((state) => !!user?.iUser && selectUserId(state) === user.iUser);

  const openComments = () => {
    if (!iWine || !iNote) return;
    track(EVENTS.PRESS_WINE_NAME_LINK, {
      category: CATEGORIES.REVIEWS,
      action: ACTIONS.PRESS,
      entity: ENTITY.WINE_NAME_LINK,
      screen_name: ROUTES.ACTIVITY_FEED,
      iWine,
      label: Wine,
      variant: ACTIVITY_POSTS.COMMENT,
    });
    openRoute(ROUTES.TASTING_NOTE_COMMENTS, { iWine: String(iWine), iNote: String(iNote) });
  };

  return (
    <Card style={styles.card}>
      <SocialCardHeader
        actionText={formatMessage(socialCardMessages.replied)}
        date={TransactDate}
        imageSrc={user?.ProfilePhotoUrl}
        isAuthor={isAuthor}
        name={user?.Name}
        rating={Rating}
        renderActionMenu={
          <SocialActionMenuButton
            isAuthor={isAuthor}
            socialItem={comment}
            type={ACTIVITY_POSTS.COMMENT}
            wineId={iWine}
          />
        }
        socialItem={comment}
        type={ACTIVITY_POSTS.COMMENT}
        wineId={iWine}
      />
      <Text variant="bodySmall">
        <FormattedMessage {...socialCardMessages.replyTo} />
      </Text>
      {!!Vintage && !!Wine && (
        <WineNameLink
          locale={Locale}
          name={Wine}
          onPressOverride={openComments}
          variant={ACTIVITY_POSTS.COMMENT}
          vintage={Vintage}
          wineId={iWine}
        />
      )}
      <ReadMore key={Comment} numberOfLines={SHOWN_LINES}>
        {Comment}
      </ReadMore>
    </Card>
  );
}
