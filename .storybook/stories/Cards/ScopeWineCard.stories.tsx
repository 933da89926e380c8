import type { Meta, StoryObj } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { useFilteredBottles } from '@/features/collection/FilteredBottlesProvider';
import { MyCellarWineSectionList } from '@/features/collection/scopeList/MyCellarWineSectionList';

import { inApp, inNavigation } from '../../decorators';

const meta: Meta<typeof MyCellarWineSectionList> = {
  title: 'Design System/Features/Cards',
  component: MyCellarWineSectionList,
};

export default meta;

export const WineSectionCard: StoryObj<typeof MyCellarWineSectionList> = {
  decorators: [
    inNavigation,
    inApp,
    (Story) => (
      <View style={styles.page}>
        <Text variant="headlineSmall">
          Note: If you see the &quot;empty&quot; state card, close Storybook &amp; log in, then come back
        </Text>
        <Story />
      </View>
    ),
  ],
  render: function Render() {
    return <MyCellarWineSectionList bottles={useFilteredBottles().bottles} />;
  },
};

const styles = StyleSheet.create({ page: { flex: 1 } });
