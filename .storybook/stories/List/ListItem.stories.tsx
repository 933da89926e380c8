import type { Meta, StoryObj } from '@storybook/react-native';

import { ListItem as ListItemComponent } from '@/design-system/lists/ListItem';

import { headed } from '../../decorators';
import { getProps, type SlotArgs } from './getProps';

type Args = SlotArgs & { type: 'compact' | 'expanded'; divider: boolean };

const rightSlot = { control: 'radio', options: ['icon', 'checkbox', 'value', 'badge', 'caret', 'undefined'] } as const;

const meta: Meta = {
  title: 'Design System/Atoms/List',
  component: ListItemComponent,
  args: {
    type: 'compact',
    leftOne: 'icon',
    leftTwo: { title: 'Some Title Text', subtitle: '', subtitle2: '' },
    titleTextIsElement: false,
    subtitleTextIsElement: false,
    subtitle2TextIsElement: false,
    rightOne: 'caret',
    rightTwo: 'value',
    rightThree: 'badge',
    divider: false,
  },
  argTypes: {
    type: { control: 'radio', options: ['compact', 'expanded'] },
    leftOne: { control: 'radio', options: ['icon', 'checkbox', 'undefined'] },
    rightOne: rightSlot,
    rightTwo: rightSlot,
    rightThree: rightSlot,
  },
  decorators: [headed('ListItem')],
};

export default meta;

export const ListItem: StoryObj<Args> = {
  render: ({ type, divider, ...slots }) => <ListItemComponent divider={divider} type={type} {...getProps(slots)} />,
};
