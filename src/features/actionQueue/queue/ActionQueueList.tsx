import { FlatList, View } from 'react-native';
import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { EVENTS } from '@/constants/analytics';
import { testAddToQueueButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { NextFrame } from '@/design-system/scaffolding/NextFrame';
import { FLEX_STYLE } from '@/design-system/text/containerStyles';
import { listStyles } from '@/design-system/text/listStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import type { QueueItem } from '@/store/actionQueue/queueItems';
import { defineMessages } from '@/utils/defineMessages';
import { useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';
import { BulkImportListHeader } from '@/widgets/selection/BulkImportListHeader';
import type { useSelectableList } from '@/widgets/selection/useSelectableList';

import { ActionQueueWineCard } from './ActionQueueWineCard';

const messages = defineMessages({ addMore: { defaultMessage: 'Add More Bottles', id: '6QMa58vR' } });

type ActionQueueListProps = ReturnType<typeof useSelectableList<string>> & {
  queueItems: readonly QueueItem[];
  searchRoute: string;
  analyticsMeta?: AnalyticsMeta;
};

export function ActionQueueList({
  queueItems,
  searchRoute,
  selected,
  hasSelectedAll,
  handleToggleItem,
  handleToggleAll,
  analyticsMeta,
}: ActionQueueListProps) {
  const { isEditing } = useBulkEditMode();
  return (
    <View style={FLEX_STYLE}>
      <NextFrame>
        <FlatList
          data={queueItems}
          extraData={selected}
          ItemSeparatorComponent={CardSeparator}
          keyExtractor={({ queueItemId }) => queueItemId}
          ListFooterComponent={
            isEditing ? null : <AddMoreButton analyticsMeta={analyticsMeta} searchRoute={searchRoute} />
          }
          ListHeaderComponent={
            isEditing ? (
              <BulkImportListHeader
                isAboveCards
                analyticsMeta={analyticsMeta}
                isChecked={hasSelectedAll}
                onCheck={() => handleToggleAll()}
              />
            ) : null
          }
          renderItem={({ item, index }) => (
            <ActionQueueWineCard
              analyticsMeta={analyticsMeta}
              isSelected={selected.has(item.queueItemId)}
              item={item}
              onSelect={handleToggleItem}
              style={index === 0 && listStyles.topItemCardList}
            />
          )}
          style={FLEX_STYLE}
          // Less than the default: all mounted rows re-render when bulk-edit mode changes.
          windowSize={5}
        />
      </NextFrame>
    </View>
  );
}

function AddMoreButton({ searchRoute, analyticsMeta }: Pick<ActionQueueListProps, 'searchRoute' | 'analyticsMeta'>) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const openRoute = useOpenRoute();

  const returnToSearch = () => {
    track(EVENTS.PRESS, {
      ...analyticsMeta,
      screen_name: screenName,
      component_name: 'ActionQueueList',
      label: 'Add More Bottles',
    });
    openRoute(searchRoute, undefined, 'dismissTo');
  };

  return (
    <Button
      icon="PlusCircle"
      label={formatMessage(messages.addMore)}
      mode="text"
      onPress={returnToSearch}
      style={styles.addMore}
      testID={testAddToQueueButton}
    />
  );
}

const getStyles = themed(({ spacing }) => ({ addMore: { marginVertical: spacing.larger } }));
