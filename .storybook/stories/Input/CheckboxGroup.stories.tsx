import type { Meta, StoryObj } from '@storybook/react-native';

import { CheckboxItem as CheckboxItemComponent } from '@/design-system/forms/CheckboxItem';

import { headed, inApp } from '../../decorators';
import { useControlledBooleanProps } from '../../useControlledArgs';

type Args = { checked: boolean; label: string; disabled: boolean };

const meta: Meta = {
  title: 'Design System/Atoms/Input',
  component: CheckboxItemComponent,
  args: { checked: false, label: 'Checkbox Group', disabled: false },
  decorators: [headed('Checkbox Item', { variant: 'headlineMedium', align: 'left' }), inApp],
};

export default meta;

export const CheckboxItem: StoryObj<Args> = {
  render: function Render({ checked, ...args }) {
    const { newVal, changeValue } = useControlledBooleanProps(checked);
    return (
      <CheckboxItemComponent
        {...args}
        checked={newVal}
        onPress={() => changeValue(!newVal)}
        testID="storybook-checkboxitem"
      />
    );
  },
};
