import type { Meta, StoryObj } from '@storybook/react-native';
import { ScrollView, StyleSheet } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { wineColors } from '@/design-system/theme/colors';
import { ColorType } from '@/widgets/wine/identity/ColorType';

const meta: Meta<typeof ColorType> = { title: 'Design System/Colors', component: ColorType };

export default meta;

export const WineColors: StoryObj = {
  render: () => (
    <ScrollView contentContainerStyle={styles.page}>
      <Text variant="displaySmall">Wine Colors</Text>
      {Object.keys(wineColors).map((color) => (
        <ColorType color={color} key={color} variety={color} />
      ))}
    </ScrollView>
  ),
};

const styles = StyleSheet.create({ page: { alignItems: 'center', gap: 16, padding: 16 } });
