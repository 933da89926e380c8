import type { Meta, StoryObj } from '@storybook/react-native';

import { VintageTable as VintageTableComponent } from '@/features/search/vintages/VintageTable';

const meta: Meta<typeof VintageTableComponent> = {
  title: 'Design System/Features/VintageTable',
  component: VintageTableComponent,
};

export default meta;

const vintages = [
  { Vintage: 2000, iWine: 1830427 },
  ...Array.from({ length: 15 }, (_, index) => ({ Vintage: 2011 + index, iWine: 1830432 + index })),
];

export const VintageTable: StoryObj<typeof VintageTableComponent> = {
  args: { vintages },
  render: (args) => <VintageTableComponent vintages={args.vintages} />,
};
