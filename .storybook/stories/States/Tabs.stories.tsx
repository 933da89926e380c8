import type { Meta, StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { View } from 'react-native';

import { Tab } from '@/design-system/tabs/Tab';
import { TabBody } from '@/design-system/tabs/TabBody';
import { TabHeader } from '@/design-system/tabs/TabHeader';
import { TabHeaderTitle } from '@/design-system/tabs/TabHeaderTitle';
import { Tabs as TabsRoot } from '@/design-system/tabs/Tabs';
import { TabsView } from '@/design-system/tabs/TabsView';
import { TabView } from '@/design-system/tabs/TabView';
import { Text } from '@/design-system/text/Text';

const meta: Meta = { title: 'Design System/States/Tabs' };

export default meta;

const lists = [
  { id: 'friends', title: 'Friends', count: 12 },
  { id: 'following', title: 'Following', count: 0 },
  { id: 'followers', title: 'Followers', count: '1.2K' },
];
const pages = ['My Wine', 'Reviews', 'Vintage', 'Definition'];

export const Tabs: StoryObj = {
  render: function Render() {
    const [list, setList] = useState('friends');
    return (
      <View style={{ flex: 1, gap: 24 }}>
        <View style={{ height: 120 }}>
          <TabsView
            setTab={setList}
            tab={list}
            tabs={lists.map((tab) => ({ ...tab, renderTab: () => <Text style={{ padding: 16 }}>{tab.title}</Text> }))}
          />
        </View>
        <TabsRoot>
          <TabHeader>
            {pages.map((title, index) => (
              <Tab key={title}>
                <TabHeaderTitle idx={index} title={title} />
              </Tab>
            ))}
          </TabHeader>
          <TabBody>
            {pages.map((title) => (
              <TabView key={title}>
                <View>
                  <Text style={{ padding: 16 }}>Swipe on from {title}</Text>
                </View>
              </TabView>
            ))}
          </TabBody>
        </TabsRoot>
      </View>
    );
  },
};
