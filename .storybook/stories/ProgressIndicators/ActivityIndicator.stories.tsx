import type { Meta, StoryObj } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';

import { ActivityIndicator as Spinner } from '@/design-system/buttons/ActivityIndicator';
import { Text } from '@/design-system/text/Text';
import { LightTheme } from '@/design-system/theme/LightTheme';

const meta: Meta<typeof Spinner> = {
  title: 'Design System/Atoms/Progress',
  component: Spinner,
  args: { size: 'small', color: LightTheme.colors.primary },
  argTypes: { size: { control: 'radio', options: ['small', 'large'] } },
  decorators: [
    (Story) => (
      <View style={styles.frame}>
        <Text variant="headlineSmall">Activity Indicator</Text>
        <Story />
      </View>
    ),
  ],
};

export default meta;

export const ActivityIndicator: StoryObj<typeof Spinner> = {};

const styles = StyleSheet.create({ frame: { alignItems: 'center', flex: 1, justifyContent: 'space-evenly' } });
