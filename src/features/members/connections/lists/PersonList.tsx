import type { ComponentType, ReactElement } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { MemberSummary } from '@/api/records/member';
import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { RowList } from '@/design-system/lists/RowList';
import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { listStyles } from '@/design-system/text/listStyles';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { SocialCard } from '@/widgets/members/SocialCard';

import { useScrollToTopOnSearch } from '../../useScrollToTopOnSearch';

type PersonListProps = {
  data: readonly MemberSummary[];
  /** Changes how the member stands to that of the row, and reads it by itself. */
  ActionButton: ComponentType<MemberSummary>;
  ListEmptyComponent: ReactElement;
  isLoading: boolean;
  /** What the member searches for in it. */
  query: string;
};

/** Members below each other. */
export function PersonList({ data, ActionButton, ListEmptyComponent, isLoading, query }: PersonListProps) {
  const { height } = useTabBarVisibility();
  const { bottom } = useSafeAreaInsets();
  const list = useScrollToTopOnSearch<MemberSummary>(query);
  if (isLoading) return <LoadingOnTop />;

  const renderItem = ({ item, index }: { item: MemberSummary; index: number }) => (
    <SocialCard
      // In a reused row the spinner of another member's button must not stay.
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
      // A row that moves up to the top is drawn anew only with this.
      extraData={data[0]?.iUser}
      ItemSeparatorComponent={CardSeparator}
      keyExtractor={({ iUser }) => String(iUser)}
      ListEmptyComponent={ListEmptyComponent}
      // A row that moves to another place must not take the list along.
      maintainVisibleContentPosition={{ disabled: true }}
      ref={list}
      renderItem={renderItem}
      showsVerticalScrollIndicator={false}
    />
  );
}
