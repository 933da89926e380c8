import type { Meta, StoryObj } from '@storybook/react-native';
import type { ComponentProps } from 'react';

import { DatePicker as DatePickerComponent } from '@/design-system/dates/DatePicker';

import { headed, inApp, inNavigation, onWhite } from '../../decorators';
import { useControlledDateProps } from '../../useControlledArgs';

type Args = ComponentProps<typeof DatePickerComponent> & { value: Date };

const noDay = { control: 'date', table: { defaultValue: { summary: 'undefined' } } } as const;

const meta: Meta = {
  title: 'Design System/Atoms/Calendar',
  component: DatePickerComponent,
  args: { value: new Date() },
  argTypes: {
    onChange: { action: 'onChange' },
    error: { control: 'boolean' },
    minDate: noDay,
    maxDate: noDay,
  },
  parameters: { controls: { exclude: ['value'] } },
  decorators: [headed('Date Picker Input', { variant: 'headlineMedium', align: 'left' }), onWhite, inNavigation, inApp],
};

export default meta;

export const DatePicker: StoryObj<Args> = {
  render: function Render({ value, ...args }) {
    const { newVal, changeValue } = useControlledDateProps(value);
    return <DatePickerComponent {...args} onChange={changeValue} value={newVal} />;
  },
};
