import type { Meta, StoryObj } from '@storybook/react-native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button as ButtonComponent, type ButtonProps } from '@/design-system/buttons/Button';
import { Text } from '@/design-system/text/Text';

import { centred } from '../../decorators';

const meta: Meta<typeof ButtonComponent> = {
  title: 'Design System/Atoms/Button',
  component: ButtonComponent,
  decorators: [centred],
};

export default meta;

const Column = ({ caption, ...look }: { caption: string } & Pick<ButtonProps, 'mode' | 'variant'>) => (
  <View style={styles.column}>
    <Text variant="displaySmall">{caption}</Text>
    <ButtonComponent {...look} label="Small" size="sm" />
    <ButtonComponent {...look} label="Medium" size="md" />
    <ButtonComponent {...look} label="Large" size="lg" />
  </View>
);

export const Button: StoryObj = {
  render: () => (
    <ScrollView contentContainerStyle={styles.grid}>
      <Column caption="Contained - Primary" mode="contained" variant="primary" />
      <Column caption="Contained - Secondary" mode="contained" variant="secondary" />
      <Column caption="Outlined - Primary" mode="outlined" variant="primary" />
      <Column caption="Outlined - Secondary" mode="outlined" variant="secondary" />
      <Column caption="Text - Primary" mode="text" variant="primary" />
      <Column caption="Text - Secondary" mode="text" variant="secondary" />
    </ScrollView>
  ),
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', maxWidth: 480, rowGap: 24 },
  column: { alignItems: 'center', gap: 8, width: '50%' },
});
