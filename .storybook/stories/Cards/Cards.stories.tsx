import type { Meta, StoryObj } from '@storybook/react-native';
import { View } from 'react-native';

import { Card as CardComponent } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { Text } from '@/design-system/text/Text';

const meta: Meta<typeof CardComponent> = {
  title: 'Design System/Atoms/Cards',
  component: CardComponent,
  parameters: { controls: { exclude: ['children', 'style'] } },
  decorators: [
    (Story) => (
      <View>
        <Story />
      </View>
    ),
  ],
};

export default meta;

export const Card: StoryObj<typeof CardComponent> = {
  args: {
    children: (
      <>
        <CardTitle>
          <Text variant="titleMedium">Simple Card</Text>
        </CardTitle>
        <Text>I am the body of the card</Text>
      </>
    ),
  },
};
