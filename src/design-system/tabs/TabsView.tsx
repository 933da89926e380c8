import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { HideableView } from '../scaffolding/HideableView';
import { FLEX_STYLE } from '../text/containerStyles';
import { TabsViewHeader, type TabLabel, type TabsViewHeaderProps } from './TabsViewHeader';

type TabsViewTab<Id extends string | number = string | number> = TabLabel<Id> & { renderTab: () => ReactNode };

type TabsViewProps<Id extends string | number> = Omit<TabsViewHeaderProps<Id>, 'tabs' | 'containerStyle'> & {
  tabs?: TabsViewTab<Id>[];
};

/** Titles with lazy bodies: each mounts when its tab is first selected, and is only hidden afterwards. */
export function TabsView<Id extends string | number>({ tab, tabs, ...headerProps }: TabsViewProps<Id>) {
  const [visited, setVisited] = useState<Id[]>([]);
  const isNew = !visited.includes(tab) && tabs?.some(({ id }) => id === tab);
  if (isNew) setVisited([...visited, tab]);

  return (
    <>
      <TabsViewHeader {...headerProps} tab={tab} tabs={tabs} />
      <View style={FLEX_STYLE}>
        {tabs?.map(
          ({ id, renderTab }) =>
            visited.includes(id) && (
              <HideableView isHidden={id !== tab} key={id}>
                {renderTab()}
              </HideableView>
            ),
        )}
      </View>
    </>
  );
}
