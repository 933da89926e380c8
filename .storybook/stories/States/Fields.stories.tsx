import type { Meta, StoryObj } from '@storybook/react-native';
import { View } from 'react-native';

import { DatePicker } from '@/design-system/dates/DatePicker';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DoneButtonBar } from '@/design-system/keyboard/DoneButtonBar';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { PasswordInput } from '@/design-system/inputs/PasswordInput';
import { SearchInput } from '@/design-system/inputs/SearchInput';
import { TextInput } from '@/design-system/inputs/TextInput';
import { Text } from '@/design-system/text/Text';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Fields' };

export default meta;

const day = new Date('2024-03-09');
const ignoreChange = () => {};

export const Fields: StoryObj = {
  render: () => (
    <Page>
      <Section title="Text">
        <TextInput placeholder="Empty" />
        <TextInput value="Filled" />
        <TextInput error value="Wrong" />
        <TextInput editable={false} value="Disabled" />
        <TextInput hasLeftDivider keyboardType="numeric" left={<Text>$</Text>} value="24.50" />
        <TextInput
          left={<QuorvelIcon name="CalendarBlank" size={20} />}
          right={<QuorvelIcon name="Eye" size={20} />}
          value="A text that is longer than the field has room for between its two glyphs"
        />
      </Section>
      <Section title="Labelled">
        <InputWithLabel autoFocus={false} multiline={false} optional title="City" value="Beaune" />
        <InputWithLabel
          autoFocus={false}
          errorText="This name is taken."
          maxLength={20}
          multiline={false}
          title="Member name"
          value="hollisvane"
        />
        <InputWithLabel autoFocus={false} maxLength={10} title="Note" value="Longer than it may be" />
        <PasswordInput autoFocus={false} title="Password" value="decanter" />
        <InputLabel required>Quantity</InputLabel>
      </Section>
      <Section title="Search">
        <SearchInput placeholder="Search wines" />
        <SearchInput value="Chablis" />
        <SearchInput loading value="Chablis" />
        <SearchInput disabled placeholder="Disabled" />
      </Section>
      <Section title="Dates">
        <DatePicker onChange={ignoreChange} />
        <DatePicker onChange={ignoreChange} value={day} />
        <DatePicker error="This day lies ahead." onChange={ignoreChange} value={day} />
        <DatePicker align="right" loading onChange={ignoreChange} />
      </Section>
      <View style={{ marginHorizontal: -16 }}>
        <DoneButtonBar />
      </View>
    </Page>
  ),
};
