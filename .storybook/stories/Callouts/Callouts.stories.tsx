import type { Meta, StoryObj } from '@storybook/react-native';

import { Callout } from '@/design-system/callouts/Callout';

import { headed } from '../../decorators';

const meta: Meta<typeof Callout> = {
  title: 'Design System/Atoms/Callout',
  component: Callout,
  args: {
    variant: 'default',
    children: 'This is an alert to display information to the user. It can be a pressable button or any element.',
  },
  argTypes: {
    variant: { control: 'radio', options: ['default', 'primary', 'info', 'error', 'success', 'muted'] },
  },
  decorators: [headed('Callout')],
};

export default meta;

export const Callouts: StoryObj<typeof Callout> = {};
