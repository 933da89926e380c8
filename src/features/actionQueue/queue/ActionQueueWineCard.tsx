import { memo } from 'react';
import { useIntl } from 'react-intl';
import type { StyleProp, ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, ENTITY, EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { selectLockedQueueItemIds } from '@/store/actionQueue/actionQueueSlice';
import type { QueueItem } from '@/store/actionQueue/queueItems';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';
import { BulkActionWineCard } from '@/widgets/wine/cards/BulkActionWineCard';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { useWine } from '@/widgets/wine/useWine';

import { ActionQueueCardMenu } from './ActionQueueCardMenu';
import { AddBottlesBottleInfo } from './info/AddBottlesBottleInfo';
import { ConsumeBottlesBottleInfo } from './info/ConsumeBottlesBottleInfo';

const messages = defineMessages({ noWine: { defaultMessage: 'Error Loading Wine', id: '22uI0SjH' } });

type ActionQueueWineCardProps = {
  item: QueueItem;
  isSelected?: boolean;
  onSelect: (queueItemId: string) => void;
  analyticsMeta?: AnalyticsMeta;
  style?: StyleProp<ViewStyle>;
};

function ActionQueueWineCardContent({
  item,
  isSelected = false,
  onSelect,
  analyticsMeta,
  style,
}: ActionQueueWineCardProps) {
  const { queueItemId, iWine, flow } = item;
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const { isEditing } = useBulkEditMode();
  const { card, loading, hasFetched } = useWine({ iWine });
  const isLocked = useAppSelector((state) => selectLockedQueueItemIds(state).includes(queueItemId));

  // Fallback for a wine that isn't loaded: the bottles to consume have its name, too.
  const [bottle] = flow === 'consumeBottles' ? item.bottles : [];
  const title = getWineTitle(card.wineName, card.vintage) || getWineTitle(bottle?.wine, bottle?.vintage);

  const select = () => {
    track(EVENTS.PRESS_ITEM_CARD, {
      ...analyticsMeta,
      screen_name: screenName,
      action: ACTIONS.PRESS,
      entity: ENTITY.ITEM_CARD,
      state: isSelected ? 'selected' : 'unselected',
      iWine,
    });
    onSelect(queueItemId);
  };

  return (
    <BulkActionWineCard
      actionMenu={
        <ActionQueueCardMenu analyticsMeta={analyticsMeta} disabled={isLocked} flow={flow} queueItemId={queueItemId} />
      }
      bottleInfo={
        flow === 'addBottles' ? <AddBottlesBottleInfo item={item} /> : <ConsumeBottlesBottleInfo item={item} />
      }
      imageUrl={card.imageUri}
      isEditing={isEditing}
      isSelectable
      isSelected={isSelected}
      // Retries show no spinner.
      loading={loading && !bottle && !hasFetched}
      onSelect={select}
      style={style}
      title={title || (hasFetched ? formatMessage(messages.noWine) : '')}
    />
  );
}

/** Memoized: doesn't re-render while other items are being sent. */
export const ActionQueueWineCard = memo(ActionQueueWineCardContent);
