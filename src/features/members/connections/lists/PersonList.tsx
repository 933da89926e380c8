import type { ComponentType, ReactElement } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { MemberSummary } from '@/api/records/member';
import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { RowList } from '@/design-system/lists/RowList';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { listStyles } from '@/design-system/text/listStyles';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { SocialCard } from '@/widgets/members/SocialCard';

import { useScrollToTopOnSearch } from '../../useScrollToTopOnSearch';

type PersonListProps = {
  data: readonly MemberSummary[];
  /** Changes the connection to the row's member. Reads its state from the store. */
  ActionButton: ComponentType<MemberSummary>;
  ListEmptyComponent: ReactElement;
  isLoading: boolean;
  query: string;
};

export function PersonList({ data, ActionButton, ListEmptyComponent, isLoading, query }: PersonListProps) {
  const { height } = useTabBarVisibility();
  const { bottom } = useSafeAreaInsets();
  const list = useScrollToTopOnSearch<MemberSummary>(query);
  if (isLoading) return <LoadingSpinner />;

  const renderItem = ({ item, index }: { item: MemberSummary; index: number }) => (
    <SocialCard
      // `key`, because a recycled row must not keep the spinner of another member's button.
      actionButton={<ActionButton key={item.iUser} {...item} />}
      name={item.Name}
      notes={item.Notes}
      profilePhotoUrl={item.ProfilePhotoUrl}
      style={index === 0 && listStyles.topItemCardList}
      userId={item.iUser}
    />
  );
  return (
    <RowList
      contentContainerStyle={{ paddingBottom: height || bottom }}
      data={data}
      // Without this, a row that moves to the top wouldn't re-render.
      extraData={data[0]?.iUser}
      ItemSeparatorComponent={CardSeparator}
      keyExtractor={({ iUser }) => String(iUser)}
      ListEmptyComponent={ListEmptyComponent}
      // The list must not scroll along with a row that moves.
      maintainVisibleContentPosition={{ disabled: true }}
      ref={list}
      renderItem={renderItem}
      showsVerticalScrollIndicator={false}
    />
  );
}
