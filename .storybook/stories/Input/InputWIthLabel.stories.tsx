import type { Meta, StoryObj } from '@storybook/react-native';

import {
  InputWithLabel as InputWithLabelComponent,
  type InputWithLabelProps,
} from '@/design-system/inputs/InputWithLabel';

import { headed, inApp } from '../../decorators';
import { routeName } from '../../routeName';
import { useControlledProps } from '../../useControlledArgs';
import { fieldEvents } from './fieldEvents';

type Args = InputWithLabelProps & { value: string };

const meta: Meta = {
  title: 'Design System/Atoms/Input',
  component: InputWithLabelComponent,
  args: { placeholder: 'Type here', routeName, value: '', errorText: '', title: 'I am input group' },
  argTypes: {
    ...fieldEvents,
    multiline: { control: 'boolean' },
    errorText: { control: 'text' },
    type: { control: 'radio', options: ['text', 'password'] },
  },
  parameters: { controls: { exclude: ['routeName', 'placeholder', 'value'] } },
  decorators: [headed('Input Group', { variant: 'headlineMedium', align: 'left' }), inApp],
};

export default meta;

export const InputWithLabel: StoryObj<Args> = {
  render: function Render({ value, multiline = false, left, right, isError, ...args }) {
    const { newVal, changeValue } = useControlledProps(value);
    return (
      <InputWithLabelComponent {...args} multiline={multiline} onChangeText={changeValue} value={String(newVal)} />
    );
  },
};
