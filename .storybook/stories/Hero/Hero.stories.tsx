import type { Meta, StoryObj } from '@storybook/react-native';
import { View } from 'react-native';

import { HeroButtons } from '@/design-system/dialogs/HeroButtons';
import { HeroMessage } from '@/design-system/dialogs/HeroMessage';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';

const meta: Meta<typeof HeroMessage> = {
  title: 'Design System/Features/Hero',
  component: HeroMessage,
  args: {
    title: 'Hero Message',
    message: 'This is a large banner message to display information to the user. Buttons are optional.',
    icon: <QuorvelIcon color="#000" name="CheckSquare" size={60} />,
    buttons: (
      <HeroButtons
        buttons={[
          { label: 'Button Primary', mode: 'contained', onPress: () => console.info('Button Pressed: Primary') },
          { label: 'Button Secondary', mode: 'outlined', onPress: () => console.info('Button Pressed: Secondary') },
        ]}
      />
    ),
  },
  parameters: { controls: { exclude: ['icon'] } },
  decorators: [
    (Story) => (
      <View style={{ alignItems: 'center' }}>
        <Story />
      </View>
    ),
  ],
};

export default meta;

export const Hero: StoryObj<typeof HeroMessage> = {};
