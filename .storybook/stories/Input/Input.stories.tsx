import type { Meta, StoryObj } from '@storybook/react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { TextInput, type TextInputProps } from '@/design-system/inputs/TextInput';

import { headed, inApp } from '../../decorators';
import { routeName as storyRoute } from '../../routeName';
import { useControlledProps } from '../../useControlledArgs';
import { fieldEvents } from './fieldEvents';

type Args = Omit<TextInputProps, 'left' | 'right'> & {
  value: string;
  routeName: string;
  left?: boolean;
  right?: boolean;
};

const meta: Meta = {
  title: 'Design System/Atoms/Input',
  component: TextInput,
  args: { placeholder: 'Type here', routeName: storyRoute, value: '' },
  argTypes: {
    ...fieldEvents,
    multiline: { control: 'boolean' },
    error: { control: 'boolean' },
    left: { control: 'boolean' },
    right: { control: 'boolean' },
  },
  parameters: { controls: { exclude: ['routeName', 'placeholder', 'value'] } },
  decorators: [headed('Default Input', { variant: 'headlineMedium', align: 'left' }), inApp],
};

export default meta;

export const Input: StoryObj<Args> = {
  render: function Render({ routeName, value, left, right, ...args }) {
    const { newVal, changeValue } = useControlledProps(value);
    return (
      <TextInput
        {...args}
        analyticsMeta={{ screen_name: routeName }}
        contentStyle={args.multiline && { flex: 1 }}
        left={left && <QuorvelIcon name="CalendarBlank" size={20} />}
        onChangeText={changeValue}
        right={right && <QuorvelIcon name="Eye" size={20} />}
        style={args.multiline && { height: '100%' }}
        value={String(newVal)}
      />
    );
  },
};
