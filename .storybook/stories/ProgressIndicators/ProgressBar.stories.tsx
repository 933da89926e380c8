import type { Meta, StoryObj } from '@storybook/react-native';

import { ProgressBar as Bar } from '@/design-system/scaffolding/ProgressBar';
import { LightTheme } from '@/design-system/theme/LightTheme';

import { headed } from '../../decorators';

const meta: Meta<typeof Bar> = {
  title: 'Design System/Atoms/Progress',
  component: Bar,
  args: { color: LightTheme.colors.primary, indeterminate: true, progress: 0 },
  argTypes: {
    progress: {
      control: { type: 'number', min: 0, max: 1, step: 0.1 },
      if: { arg: 'indeterminate', truthy: false },
    },
  },
  decorators: [headed('Progress Bar', { align: 'left' })],
};

export default meta;

export const ProgressBar: StoryObj<typeof Bar> = {};
