import type { Meta, StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { View } from 'react-native';

import { MultilineTextInput } from '@/design-system/editor/MultilineTextInput';
import { Checkbox } from '@/design-system/forms/Checkbox';
import { CheckboxItem } from '@/design-system/forms/CheckboxItem';
import { DropDown } from '@/design-system/forms/DropDown';
import { CardListItem } from '@/design-system/lists/CardListItem';
import { SelectableList } from '@/design-system/lists/SelectableList';
import { SelectListItem } from '@/design-system/lists/SelectListItem';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Lists' };

export default meta;

const sizes = ['375ml', '750ml', '1.5L', '3L'].map((label) => ({ label, value: label }));
const stores = Array.from({ length: 40 }, (_, index) => `Store ${index + 1}`).map((label) => ({ label, value: label }));
const ignorePress = () => {};

export const Lists: StoryObj = {
  render: function Render() {
    const [size, setSize] = useState<string>();
    const [store, setStore] = useState<string | undefined>('Store 12');
    const [note, setNote] = useState('');
    const [isTicked, setIsTicked] = useState(false);
    return (
      <Page>
        <Section title="Drop-downs">
          <DropDown label="Size" options={sizes} required setValue={setSize} title="Size" value={size} />
          <DropDown
            label="Store"
            options={stores}
            selectSheetLabel="store"
            selectSheetType="SelectListAndTextInput"
            setValue={setStore}
            title="Store"
            value={store}
          />
          <DropDown error="Choose a size." options={sizes} placeholder="Wrong" />
          <DropDown disabled error="Can’t be changed now." options={sizes} value="750ml" />
        </Section>
        <Section title="Long texts">
          <MultilineTextInput label="Add a note" maxLength={512} onChangeText={setNote} title="Note" value={note} />
          <MultilineTextInput disabled label="Bottle note" optional value="A gift from the neighbours." />
        </Section>
        <Section isRow title="Checkboxes">
          <Checkbox accessibilityLabel="ticked" checked />
          <Checkbox accessibilityLabel="empty" />
          <Checkbox accessibilityLabel="disabled" disabled />
          <Checkbox accessibilityLabel="ticked and disabled" checked disabled />
        </Section>
        <Section title="Checkbox rows">
          <CheckboxItem checked={isTicked} label="Ask me again" onPress={() => setIsTicked(!isTicked)} />
          <CheckboxItem checked disabled label="Disabled" onPress={ignorePress} />
          <View>
            <SelectListItem label="Burgundy" selected value="Burgundy" />
            <SelectListItem label="Bordeaux" value="Bordeaux" />
            <SelectListItem label="Not selectable" selectable={false} value="" />
          </View>
        </Section>
        <Section title="Single choice">
          <SelectableList defaultValue="750ml" options={sizes} selectedValue="1.5L" shouldRenderCurrentTag />
        </Section>
        <Section title="Values in a card">
          <View>
            <CardListItem label="Location" value="Cellar" />
            <CardListItem label="Bin" value="Left, third shelf" withTopBorder />
            <CardListItem label="Skipped without a value" value={0} />
          </View>
        </Section>
      </Page>
    );
  },
};
