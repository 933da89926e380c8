import type { Meta, StoryObj } from '@storybook/react-native';

import { ScoreBadge as ScoreBadgeComponent } from '@/widgets/wine/score/ScoreBadge';

import { headed } from '../../decorators';

const meta: Meta<typeof ScoreBadgeComponent> = {
  title: 'Design System/Atoms/Badge',
  component: ScoreBadgeComponent,
  args: { variant: 'community', elevated: false },
  argTypes: { variant: { control: 'radio', options: ['community', 'my', 'pro'] } },
  decorators: [headed('Score Badge')],
};

export default meta;

export const ScoreBadge: StoryObj<typeof ScoreBadgeComponent> = {};
