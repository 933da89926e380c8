import type { Meta, StoryObj } from '@storybook/react-native';

import { Switch as SwitchComponent } from '@/design-system/inputs/choices/Switch';

import { headed } from '../../decorators';
import { useControlledBooleanProps } from '../../useControlledArgs';

type Args = { checked: boolean; disabled: boolean };

const meta: Meta = {
  title: 'Design System/Atoms/Input',
  component: SwitchComponent,
  args: { checked: false, disabled: false },
  decorators: [headed('Switch')],
};

export default meta;

export const Switch: StoryObj<Args> = {
  render: function Render({ checked, disabled }) {
    const { newVal, changeValue } = useControlledBooleanProps(checked);
    return <SwitchComponent disabled={disabled} onChange={() => changeValue(!newVal)} value={newVal} />;
  },
};
