import type { Meta, StoryObj } from '@storybook/react-native';

import { IconButton as IconButtonComponent } from '@/design-system/pressables/IconButton';

import { centred } from '../../decorators';
import { glyphNames } from '../glyphNames';

const meta: Meta<typeof IconButtonComponent> = {
  title: 'Design System/Atoms/Button',
  component: IconButtonComponent,
  args: { name: 'Heart', color: '#000' },
  argTypes: {
    color: { name: 'Color' },
    onPress: { action: 'onPress' },
    name: { name: 'Icon', control: 'select', options: glyphNames },
  },
  decorators: [centred],
};

export default meta;

export const IconButton: StoryObj<typeof IconButtonComponent> = {};
