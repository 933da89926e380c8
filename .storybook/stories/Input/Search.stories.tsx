import type { Meta, StoryObj } from '@storybook/react-native';

import { SearchInput, type SearchInputProps } from '@/design-system/inputs/SearchInput';
import { TextInput } from '@/design-system/inputs/TextInput';

import { headed, inApp } from '../../decorators';
import { routeName as storyRoute } from '../../routeName';
import { useControlledProps } from '../../useControlledArgs';
import { fieldEvents } from './fieldEvents';

type Args = SearchInputProps & { value: string; routeName: string };

const meta: Meta = {
  title: 'Design System/Atoms/Input',
  component: TextInput,
  args: { placeholder: 'Search something', routeName: storyRoute, value: '' },
  argTypes: { ...fieldEvents, loading: { control: 'boolean' } },
  parameters: { controls: { exclude: ['routeName', 'placeholder', 'value'] } },
  decorators: [headed('Search', { variant: 'headlineMedium', align: 'left' }), inApp],
};

export default meta;

export const Search: StoryObj<Args> = {
  render: function Render({ routeName, value, ...args }) {
    const { newVal, changeValue } = useControlledProps(value);
    return (
      <SearchInput
        {...args}
        analyticsMeta={{ screen_name: routeName }}
        onChangeText={changeValue}
        onClearPress={() => changeValue('')}
        value={String(newVal)}
      />
    );
  },
};
