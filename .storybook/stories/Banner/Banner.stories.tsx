import type { Meta, StoryObj } from '@storybook/react-native';
import type { ComponentProps } from 'react';

import { Banner } from '@/design-system/callouts/Banner';
import { Text } from '@/design-system/text/Text';

import { headed } from '../../decorators';
import { glyphNames } from '../glyphNames';

const meta: Meta<ComponentProps<typeof Banner> & { iconName?: string }> = {
  title: 'Design System/Atoms/Banner',
  component: Banner,
  args: {
    visible: true,
    variant: 'default',
    children: ({ pressed }) => (
      <>
        <Text color={pressed ? 'white' : 'black'}>🍷 CHEERS!</Text>
        <Text color={pressed ? 'white' : 'black'}>This banner can be pressed. Put your own content here.</Text>
      </>
    ),
  },
  argTypes: {
    iconName: { control: 'select', options: glyphNames },
    variant: { control: 'radio', options: ['default', 'primary', 'secondary', 'surface'] },
  },
  decorators: [headed('Banner')],
};

export default meta;

export const Default: StoryObj<typeof Banner> = {
  render: ({ children, ...args }) => <Banner {...args}>{children}</Banner>,
};
