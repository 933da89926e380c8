import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { FlatList, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CATEGORIES } from '@/constants/analytics';
import { BottleState } from '@/constants/bottles';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { TabsViewHeader } from '@/design-system/tabs/TabsViewHeader';
import { containerStyles, FLEX_STYLE } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { oneOfOrFirst, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { defineMessages } from '@/utils/defineMessages';
import { useLoadBottles } from '@/widgets/bottles/useLoadBottles';
import { ActionQueueFooter } from '@/widgets/selection/ActionQueueFooter';
import { BulkImportListHeader } from '@/widgets/selection/BulkImportListHeader';
import { bottleListMessages } from '@/widgets/wine/bottleLists/bottleListMessages';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { WineContextCard } from '@/widgets/wine/cards/WineContextCard';
import { useAnimatedScreenHeader } from '@/widgets/wine/useAnimatedScreenHeader';
import { mergeLoadStates } from '@/widgets/wine/mergeLoadStates';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { useGetYourBottlesList } from './useGetYourBottlesList';
import { EmptyTab } from './yourBottles/EmptyTab';
import { useSelectedBottles } from './yourBottles/useSelectedBottles';
import { YourBottlesListItem } from './yourBottles/YourBottlesListItem';

const messages = defineMessages({
  title: { defaultMessage: 'Your Bottles', id: 'RsOzf3LM' },
  done: { defaultMessage: 'Done', id: 'JXdbo8Vn' },
  remove: { defaultMessage: 'Remove', id: 'G/yZLul6' },
});

const ICON_LABEL = 'enter bulk edit mode';

const BottlesTab = { IN_STOCK: 'IN_STOCK', PENDING: 'PENDING', CONSUMED: 'CONSUMED' } as const;

const TABS = [
  {
    id: BottlesTab.IN_STOCK,
    title: bottleListMessages.inStock,
    list: 'inStock',
    bottleState: BottleState.IN_MY_CELLAR,
  },
  { id: BottlesTab.PENDING, title: bottleListMessages.pending, list: 'pending', bottleState: BottleState.PENDING },
  { id: BottlesTab.CONSUMED, title: bottleListMessages.consumed, list: 'consumed', bottleState: BottleState.CONSUMED },
] as const;

type BottlesTab = keyof typeof BottlesTab;

type Row = 'tabs' | 'select all' | Bottle;

type YourBottlesProps = { iWine: number; initialCollectionTab: BottlesTab };

function BottlesOfWine({ iWine, initialCollectionTab }: YourBottlesProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const { card } = useWine({ iWine });
  const lists = useGetYourBottlesList(iWine);
  const loading = useLoadBottles(iWine);
  const { isLoading, hasFailed } = loading;
  const loadState = mergeLoadStates(card.loadState, loading);

  const [tab, setTab] = useState<BottlesTab>(initialCollectionTab);
  const { list, bottleState } = TABS.find(({ id }) => id === tab)!;
  const bottles = lists[list];
  const selection = useSelectedBottles({ iWine, bottleState, bottles });
  const { selected, isEditing, toggleMode, exit } = selection;

  const { handleScroll } = useAnimatedScreenHeader({
    title: formatMessage(messages.title),
    animatedText: getWineTitle(card.wineName, card.vintage),
    rightActions: () =>
      isEditing ? (
        <ScreenHeaderAction isTrailing label={formatMessage(messages.done)} onPress={exit} />
      ) : (
        <ScreenHeaderAction
          accessibilityLabel={ICON_LABEL}
          icon="BulkActions"
          isTrailing
          onPress={toggleMode}
          variant="icon"
        />
      ),
  });

  const scrollView = useRef<FlatList<Row>>(null);
  const offset = useRef(0);
  const tabsOffset = useRef(0);
  const followScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = event.nativeEvent.contentOffset.y;
    handleScroll(event);
  };

  const chooseTab = (id: BottlesTab) => {
    if (id === tab) return;
    setTab(id);
    exit();
    // The new list starts right below the sticky tabs.
    if (offset.current > tabsOffset.current) {
      scrollView.current?.scrollToOffset({ animated: false, offset: tabsOffset.current });
    }
  };

  if (card.loadState?.isNotFound) return <WinePlaceholder {...card.loadState} />;

  const isUnknown = (isLoading || hasFailed) && !TABS.some((one) => lists[one.list].length);
  const renderRow = ({ item }: { item: Row }) => {
    if (item === 'tabs') {
      return (
        <TabsViewHeader
          setTab={chooseTab}
          tab={tab}
          tabsHeaderStyle={styles.tab}
          tabs={TABS.map((one) => ({
            id: one.id,
            title: formatMessage(one.title),
            count: isUnknown ? undefined : String(lists[one.list].length),
          }))}
        />
      );
    }
    if (item === 'select all') {
      return (
        <View style={containerStyles.maxWidthContainer}>
          <BulkImportListHeader isChecked={selection.hasSelectedAll} keepsText onCheck={selection.handleToggleAll} />
        </View>
      );
    }
    return (
      <YourBottlesListItem
        bottle={item}
        isEditItemSelected={selected.has(String(item.iBottle))}
        onEditItemPress={selection.handleToggleItem}
      />
    );
  };

  return (
    <View style={styles.screen}>
      <FlatList<Row>
        contentContainerStyle={{ paddingBottom: bottom }}
        data={['tabs', ...(isEditing && bottles.length ? (['select all'] as const) : []), ...bottles]}
        extraData={selected}
        keyExtractor={(row) => (typeof row === 'string' ? row : String(row.iBottle))}
        ListFooterComponent={
          bottles.length || loadState.hidesSpinner ? null : (
            <EmptyTab hasFailed={hasFailed} isLoading={isLoading} iWine={iWine} onRetry={loadState.retry} />
          )
        }
        ListHeaderComponent={
          <View onLayout={({ nativeEvent }) => (tabsOffset.current = nativeEvent.layout.height)}>
            {loadState.showsWine && <WineContextCard {...card} containerStyle={styles.wine} />}
          </View>
        }
        onScroll={followScroll}
        ref={scrollView}
        renderItem={renderRow}
        scrollEventThrottle={16}
        // Index 0 is the list header.
        stickyHeaderIndices={[1]}
        style={FLEX_STYLE}
        // Small, because all rendered rows change with bulk-edit mode.
        windowSize={5}
      />
      {isEditing && (
        <ActionQueueFooter
          analyticsMeta={{ category: CATEGORIES.MY_BOTTLES }}
          loading={false}
          onEditBulkPress={selection.edit}
          onPrimaryActionPress={selection.confirmRemove}
          primaryActionLabel={formatMessage(messages.remove)}
          selected={selected}
        />
      )}
    </View>
  );
}

const BottlesWithDialogs = withConfirmationModal(BottlesOfWine);

export const YourBottles = withRouteParams(
  { iWine: integer, initialCollectionTab: oneOfOrFirst(Object.values(BottlesTab)) },
  (params) => <BottlesWithDialogs key={params.iWine} {...params} />,
);

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.white, flex: 1 },
  // Both are aligned with the rows below.
  wine: { borderRadius: 0, borderWidth: 0, paddingLeft: spacing.large },
  tab: { marginHorizontal: spacing.large },
}));
