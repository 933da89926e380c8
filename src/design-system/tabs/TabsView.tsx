import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TabsViewHeader, type TabLabel, type TabsViewHeaderProps } from './TabsViewHeader';

export type TabsViewTab<Id extends string | number = string | number> = TabLabel<Id> & { renderTab: () => ReactNode };

type TabsViewProps<Id extends string | number> = Omit<TabsViewHeaderProps<Id>, 'tabs' | 'containerStyle'> & {
  tabs?: TabsViewTab<Id>[];
};

/** Titles over bodies. A body is made when its tab is first chosen, and from then on only hidden. */
export function TabsView<Id extends string | number>({ tab, tabs, ...headerProps }: TabsViewProps<Id>) {
  const [visited, setVisited] = useState<Id[]>([]);
  const isNew = !visited.includes(tab) && tabs?.some(({ id }) => id === tab);
  if (isNew) setVisited([...visited, tab]);

  return (
    <>
      <TabsViewHeader {...headerProps} tab={tab} tabs={tabs} />
      {tabs?.map(
        ({ id, renderTab }) =>
          visited.includes(id) && (
            <View key={id} style={id === tab ? styles.current : styles.hidden}>
              {renderTab()}
            </View>
          ),
      )}
    </>
  );
}

const styles = StyleSheet.create({ current: { flex: 1 }, hidden: { display: 'none' } });
