import type { Meta, StoryObj } from '@storybook/react-native';

import { Stepper, type StepperValue } from '@/design-system/inputs/choices/Stepper';

import { headed, inApp, inNavigation, onWhite } from '../../decorators';
import { useControlledProps } from '../../useControlledArgs';

type Args = { value: number };

const meta: Meta = {
  title: 'Design System/Atoms/Input',
  component: Stepper,
  args: { value: 0 },
  parameters: { controls: { exclude: ['value'] } },
  decorators: [headed('Number Stepper', { variant: 'headlineMedium', align: 'left' }), onWhite, inNavigation, inApp],
};

export default meta;

export const NumberStepper: StoryObj<Args> = {
  render: function Render({ value }) {
    const { newVal, changeValue } = useControlledProps(value);
    return <Stepper onChange={(next: StepperValue) => changeValue(next)} value={Number(newVal)} />;
  },
};
