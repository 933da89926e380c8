import type { Meta, StoryObj } from '@storybook/react-native';

import { Chip, type ChipProps } from '@/design-system/chips/Chip';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';

import { headed, inApp } from '../../decorators';
import { glyphNames } from '../glyphNames';

type Args = Omit<ChipProps, 'icon' | 'id'> & { icon?: string };

const meta: Meta = {
  title: 'Design System/Atoms/Chip',
  component: Chip,
  args: { label: 'Label Text', count: 0, selected: false, disabled: false },
  argTypes: {
    onPress: { action: 'onPress' },
    icon: { control: 'select', options: glyphNames },
  },
  decorators: [headed('Chip'), inApp],
};

export default meta;

export const Default: StoryObj<Args> = {
  render: ({ icon, ...args }) => (
    <Chip {...args} icon={icon ? <QuorvelIcon name={icon} size={16} /> : undefined} id="chip" />
  ),
};
