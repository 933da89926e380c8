import { useIntl } from 'react-intl';

import { ACTIVITY_POSTS } from '@/constants/activity';
import { Card } from '@/design-system/cards/Card';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { selectUserId } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { SocialCardHeader } from '@/widgets/wine/socialCards/SocialCardHeader';
import { socialCardMessages } from '@/widgets/wine/socialCards/socialCardMessages';
import { getSocialCardStyles } from '@/widgets/wine/socialCards/socialCardStyles';
import { WineNameLink } from '@/widgets/wine/socialCards/WineNameLink';

import { SocialActionMenuButton } from './SocialActionMenuButton';

const getActionMessage = (type: string) => {
  if (type === ACTIVITY_POSTS.PURCHASE) return socialCardMessages.purchased;
  return type === ACTIVITY_POSTS.CONSUMED ? socialCardMessages.consumed : socialCardMessages.removed;
};

/** A purchase or consumption of any member. */
export function WineStorageBlock({ storageAction }: { storageAction: ActivityFeedItem }) {
  const styles = getSocialCardStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { ObjectType, TransactDate, Locale, Wine, Vintage, iWine, user } = storageAction;
  const isOwn = useAppSelector((state) => !!user?.iUser && selectUserId(state) === user.iUser);
  return (
    <Card style={styles.card}>
      <SocialCardHeader
        actionText={formatMessage(getActionMessage(ObjectType))}
        date={TransactDate}
        imageSrc={user?.ProfilePhotoUrl}
        name={isOwn ? formatMessage(socialCardMessages.you) : user?.Name}
        renderActionMenu={<SocialActionMenuButton socialItem={storageAction} type={ObjectType} wineId={iWine} />}
        socialItem={storageAction}
        type={ObjectType}
        wineId={iWine}
      />
      <WineNameLink locale={Locale ?? ''} name={Wine} variant={ObjectType} vintage={Vintage} wineId={iWine} />
    </Card>
  );
}
