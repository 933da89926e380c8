import { fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { TabBody } from './TabBody';
import { TabHeader } from './TabHeader';
import { TabHeaderTitle } from './TabHeaderTitle';
import { Tabs } from './Tabs';
import { TabsView } from './TabsView';
import { TabView } from './TabView';

const onMount = jest.fn();

function Body({ name }: { name: string }) {
  useEffect(() => onMount(name), [name]);
  return <Text>{`${name} body`}</Text>;
}

function Lists() {
  const [tab, setTab] = useState('friends');
  const tabs = [
    { id: 'friends', title: 'Friends', count: 0, renderTab: () => <Body name="friends" /> },
    { id: 'followers', title: 'Followers', count: '1.2K', renderTab: () => <Body name="followers" /> },
  ];
  return <TabsView setTab={setTab} tab={tab} tabs={tabs} />;
}

it('mounts a body when its tab is first selected, and keeps it mounted', () => {
  render(<Lists />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Friends');
  expect(onMount.mock.calls).toEqual([['friends']]);

  fireEvent.press(screen.getByRole('tab', { name: 'Followers 1.2K' }));
  expect(screen.getByText('followers body')).toBeVisible();
  expect(screen.getByText('friends body', { includeHiddenElements: true })).not.toBeVisible();

  fireEvent.press(screen.getByRole('tab', { name: 'Friends' }));
  expect(screen.getByText('friends body')).toBeVisible();
  expect(onMount.mock.calls).toEqual([['friends'], ['followers']]);
});

it('scrolls the current title into view', () => {
  render(<Lists />);
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance as ScrollView;
  screen
    .getAllByRole('tab')
    .forEach((title, index) => fireEvent(title, 'layout', { nativeEvent: { layout: { x: 24 + 200 * index } } }));
  expect(scrollTo).toHaveBeenLastCalledWith({ animated: false, x: 0 });
  fireEvent.press(screen.getByRole('tab', { name: 'Followers 1.2K' }));
  expect(scrollTo).toHaveBeenLastCalledWith({ animated: true, x: 200 });
});

function renderPages(onTabPress = jest.fn()) {
  const titles = ['My Wine', 'Reviews', 'Vintage'];
  render(
    <Tabs>
      <TabHeader onTabPress={onTabPress}>
        {titles.map((title, idx) => (
          <TabHeaderTitle idx={idx} key={title} title={title} />
        ))}
      </TabHeader>
      <TabBody>
        {titles.map((title) => (
          <TabView key={title}>
            <View testID={title} />
          </TabView>
        ))}
      </TabBody>
    </Tabs>,
  );
}

it('selects a page by its title', () => {
  const onTabPress = jest.fn();
  renderPages(onTabPress);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('My Wine');
  fireEvent.press(screen.getByTestId('wine-details-tab-header-2-button'));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Vintage');
  expect(screen.getByTestId('Vintage')).toBeOnTheScreen();
  expect(onTabPress).toHaveBeenCalledWith(2);
});

it('scrolls to the current page after a rotation, and again in the next frame: Android stops at the old end', () => {
  renderPages();
  const body = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.mocked((body.instance as ScrollView).scrollTo);
  fireEvent.press(screen.getByTestId('wine-details-tab-header-2-button'));
  scrollTo.mockClear();
  fireEvent(body, 'layout', { nativeEvent: { layout: { width: 1280 } } });
  const page = { animated: false, x: 2560 };
  expect(scrollTo.mock.calls).toEqual([[page], [page]]);
});
