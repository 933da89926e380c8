import type { Meta, StoryObj } from '@storybook/react-native';

import { FilterableMultiSelect as FilterableMultiSelectComponent } from '@/design-system/lists/filterable/FilterableMultiSelect';

import { headed, inApp, inNavigation } from '../../decorators';
import { useControlledSelectListProps } from '../../useControlledArgs';

type Args = { options: string[]; selected: string[] };

const meta: Meta = {
  title: 'Design System/Features/FilterableMultiSelect',
  component: FilterableMultiSelectComponent,
  args: { options: ['One', 'Two', 'Three', 'Four', 'Five'], selected: [] },
  parameters: { controls: { exclude: ['selected'] } },
  decorators: [headed('Filterable MultiSelect', { variant: 'headlineMedium', align: 'left' }), inNavigation, inApp],
};

export default meta;

export const FilterableMultiSelect: StoryObj<Args> = {
  render: function Render({ selected, ...args }) {
    const { newVal, changeValue } = useControlledSelectListProps(selected);
    return (
      <FilterableMultiSelectComponent
        {...args}
        onChange={changeValue}
        selected={newVal}
        testID="storybook-filterableselectlist"
      />
    );
  },
};
