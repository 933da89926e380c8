import type { Meta, StoryObj } from '@storybook/react-native';

import { Badge as BadgeComponent } from '@/design-system/avatars/Badge';

import { headed } from '../../decorators';

const meta: Meta = {
  title: 'Design System/Atoms/Badge',
  component: BadgeComponent,
  // The empty icon shows in the controls panel which fields can be set.
  args: { variant: 'primary', children: 'Badge Text', icon: { side: '', name: '' } },
  argTypes: {
    variant: { control: 'radio', options: ['primary', 'secondary', 'disabled'] },
    children: { control: 'text' },
    icon: { control: 'object' },
  },
  decorators: [headed('Badge')],
};

export default meta;

export const Badge: StoryObj<typeof BadgeComponent> = {};
