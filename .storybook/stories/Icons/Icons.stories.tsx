import type { Meta, StoryObj } from '@storybook/react-native';
import { ScrollView, StyleSheet } from 'react-native';
import { List } from 'react-native-paper';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { LightTheme } from '@/design-system/theme/LightTheme';

import { glyphNames } from '../glyphNames';

type Args = { color: string };

const meta: Meta = {
  title: 'Design System/Atoms/Icons',
  component: QuorvelIcon,
  args: { color: LightTheme.colors.primary },
};

export default meta;

export const Icons: StoryObj<Args> = {
  render: ({ color }) => (
    <ScrollView contentContainerStyle={styles.page}>
      <Text variant="displaySmall">Icons</Text>
      <List.Section>
        {glyphNames.map((name) => (
          <List.Item key={name} left={() => <QuorvelIcon color={color} name={name} />} title={name} />
        ))}
      </List.Section>
    </ScrollView>
  ),
};

const styles = StyleSheet.create({ page: { padding: 16 } });
