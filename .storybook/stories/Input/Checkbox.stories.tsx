import type { Meta, StoryObj } from '@storybook/react-native';

import { Checkbox as CheckboxComponent } from '@/design-system/forms/Checkbox';

import { headed, inApp, inNavigation } from '../../decorators';
import { useControlledBooleanProps } from '../../useControlledArgs';

type Args = { checked: boolean; disabled: boolean };

const meta: Meta = {
  title: 'Design System/Atoms/Input',
  component: CheckboxComponent,
  args: { checked: false, disabled: false },
  decorators: [headed('Checkbox', { variant: 'headlineMedium', align: 'left' }), inApp, inNavigation],
};

export default meta;

export const Checkbox: StoryObj<Args> = {
  render: function Render({ checked, disabled }) {
    const { newVal, changeValue } = useControlledBooleanProps(checked);
    return <CheckboxComponent checked={newVal} disabled={disabled} onChange={changeValue} />;
  },
};
