import type { Meta, StoryObj } from '@storybook/react-native';
import { useState, type ReactNode } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView } from 'react-native';

import { BottleSizeKey, BottleState, ConsumptionTypeKey, MIXED_CODE } from '@/constants/bottles';
import { Button } from '@/design-system/buttons/Button';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { formStyles } from '@/design-system/forms/formStyles';
import { BottleSelectionInput } from '@/features/bottles/selection/BottleSelectionInput';
import { selectCellarAndPending } from '@/store/collection/cellarSelectors';
import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import { useAppSelector } from '@/store/store';
import { BottleBinInput } from '@/widgets/bottles/fields/BottleBinInput';
import { BottleCostAndCurrencyInput } from '@/widgets/bottles/fields/BottleCostAndCurrencyInput';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { BottleSizeInput } from '@/widgets/bottles/fields/BottleSizeInput';
import { BottleStatusInput } from '@/widgets/bottles/fields/BottleStatusInput';
import { BottleVintageInput } from '@/widgets/bottles/fields/BottleVintageInput';
import { ConsumptionTypeInput } from '@/widgets/bottles/fields/ConsumptionTypeInput';
import { InputQuantity } from '@/widgets/bottles/fields/InputQuantity';
import { BottleNoteInput } from '@/widgets/bottles/fields/notes/BottleNoteInput';
import { ConsumptionNoteInput } from '@/widgets/bottles/fields/notes/ConsumptionNoteInput';
import { PurchaseNoteInput } from '@/widgets/bottles/fields/notes/PurchaseNoteInput';
import { StoreInput } from '@/widgets/bottles/fields/StoreInput';
import { FormSection } from '@/widgets/bottles/form/FormSection';
import { HalfWidthRow } from '@/widgets/bottles/form/HalfWidthRow';
import {
  BottleNoteField,
  ConsumptionSection,
  PurchaseSection,
  QuantityField,
  SizeField,
} from '@/widgets/bottles/form/sharedFields';
import { useBottleItemMenuAction } from '@/widgets/bottles/menu/useBottleItemMenuAction';

import { inApp, inNavigation } from '../../decorators';
import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Bottle Fields', decorators: [inNavigation, inApp] };

export default meta;

type ControlledProps<Value> = { value: Value; children: (value: Value, onChange: (value: Value) => void) => ReactNode };

/** Keeps the value of a field, as its form would. */
function Controlled<Value>({ value: initial, children }: ControlledProps<Value>) {
  const [value, setValue] = useState(initial);
  return children(value, setValue);
}

export const Places: StoryObj = {
  render: function Render() {
    const [location, setLocation] = useState('');
    return (
      <Page>
        <Section title="Location and its bins">
          <BottleLocationInput defaultValue="Cellar" onChange={setLocation} value={location} />
          <Controlled value="">
            {(bin, setBin) => <BottleBinInput onChange={setBin} selectedLocation={location} value={bin} />}
          </Controlled>
        </Section>
        <Section title="Bottles in several places">
          <Controlled value="Multiple">
            {(value, onChange) => <BottleLocationInput onChange={onChange} value={value} />}
          </Controlled>
        </Section>
        <Section title="Invalid and disabled">
          <BottleLocationInput
            error="There is no such location."
            value="The lower left shelf behind the jam, second row"
          />
          <BottleBinInput disabled placeholder="" />
        </Section>
        <Section title="Store">
          <Controlled value="">{(value, onChange) => <StoreInput onChange={onChange} value={value} />}</Controlled>
          <Controlled value="">
            {(value, onChange) => <StoreInput addNew={false} label="Default store" onChange={onChange} value={value} />}
          </Controlled>
        </Section>
      </Page>
    );
  },
};

const NO_IDS: number[] = [];

export const Selection: StoryObj = {
  render: function Render() {
    const [first] = useAppSelector(selectCellarAndPending);
    const iWine = first?.iWine;
    return (
      <Page>
        <Section title="Bottles of one wine">
          <Controlled value={NO_IDS}>
            {(value, onChange) => <BottleSelectionInput iWine={iWine} onChange={onChange} required value={value} />}
          </Controlled>
          <Controlled value={first ? [first.iBottle] : NO_IDS}>
            {(value, onChange) => (
              <BottleSelectionInput
                error="Please select at least one bottle"
                includedBottleStates={[BottleState.IN_MY_CELLAR]}
                iWine={iWine}
                onChange={onChange}
                value={value}
              />
            )}
          </Controlled>
        </Section>
      </Page>
    );
  },
};

const price = { cost: '12.50', currency: 'EUR' };

export const Facts: StoryObj = {
  render: () => (
    <Page>
      <Section title="Size and state">
        <Controlled<BottleSizeKey> value={BottleSizeKey['750ml']}>
          {(value, onChange) => <BottleSizeInput onChange={onChange} value={value} />}
        </Controlled>
        <BottleSizeInput value={MIXED_CODE} />
        <Controlled<BottleState> value={BottleState.PENDING}>
          {(value, onChange) => <BottleStatusInput onChange={onChange} value={value} />}
        </Controlled>
      </Section>
      <Section title="Consumption type">
        <Controlled<ConsumptionTypeKey> value={ConsumptionTypeKey.SPOILED_AND_RETURNED}>
          {(value, onChange) => <ConsumptionTypeInput onChange={onChange} value={value} />}
        </Controlled>
        <ConsumptionTypeInput excludeInCellarConsumptionTypes value={MIXED_CODE} />
      </Section>
      <Section title="Amounts">
        <Controlled value={price}>
          {(value, onChange) => (
            <BottleCostAndCurrencyInput
              defaultValue={price}
              onChange={(next) => onChange({ ...value, ...next })}
              value={value}
            />
          )}
        </Controlled>
        <BottleCostAndCurrencyInput error="Please enter a valid amount." label="Sold For" value={{ cost: '1,234' }} />
      </Section>
    </Page>
  ),
};

const LONG_NOTE =
  'Order 4711, delivered by the neighbour, who kept one for himself. Two labels are torn, the third bottle leaks a little.';

export const Others: StoryObj = {
  render: function Render() {
    const [first] = useAppSelector(selectCellarAndPending);
    return (
      <Page>
        <Section title="Notes">
          <Controlled value="">{(value, onChange) => <BottleNoteInput onChange={onChange} value={value} />}</Controlled>
          <Controlled value={LONG_NOTE}>
            {(value, onChange) => <PurchaseNoteInput onChange={onChange} value={value} />}
          </Controlled>
          <ConsumptionNoteInput disabled error={{ message: 'This note is too long.' }} value="With Ada" />
        </Section>
        <Section title="Quantity">
          <Controlled<number | ''> value={6}>
            {(value, onChange) => <InputQuantity quantity={value} setQuantity={onChange} />}
          </Controlled>
          <Controlled<number | ''> value="">
            {(value, onChange) => (
              <InputQuantity errorMessage="The minimum value is 1" quantity={value} setQuantity={onChange} />
            )}
          </Controlled>
        </Section>
        <Section title="Vintage">
          <BottleVintageInput value={first && { iWine: first.iWine }} />
          <BottleVintageInput error={{ message: 'Please choose a vintage.' }} />
          <BottleVintageInput isLoading showTitle={false} />
        </Section>
      </Page>
    );
  },
};

export const Form: StoryObj = {
  render: function Render() {
    const { control } = useForm<BottleFormValues>({
      defaultValues: {
        quantity: 6,
        bottleSize: BottleSizeKey['750ml'],
        consumptionType: ConsumptionTypeKey.SPOILED_AND_RETURNED,
        purchaseDate: 'Multiple',
        bottleCostAndCurrency: price,
      },
    });
    return (
      <ScrollView contentContainerStyle={formStyles.screenContainer}>
        <FormSection hasOptionalText isFirst title="Bottle Information">
          <HalfWidthRow>
            <QuantityField control={control} minValue={1} />
            <SizeField control={control} isBesideQuantity />
          </HalfWidthRow>
          <BottleNoteField control={control} />
        </FormSection>
        <ConsumptionSection control={control} />
        <PurchaseSection control={control} />
      </ScrollView>
    );
  },
};

const MenuButton = withConfirmationModal(({ label, bottleState }: { label: string; bottleState: BottleState }) => {
  const { openActionMenu } = useBottleItemMenuAction({
    iWine: 1,
    iBottles: [1, 2],
    bottleState,
    hasAddReviewOption: true,
  });
  return <Button label={label} mode="outlined" onPress={openActionMenu} />;
});

export const Menu: StoryObj = {
  render: () => (
    <Page>
      <Section title="Bottle menus">
        <MenuButton bottleState={BottleState.IN_MY_CELLAR} label="In the cellar" />
        <MenuButton bottleState={BottleState.PENDING} label="Pending" />
        <MenuButton bottleState={BottleState.CONSUMED} label="Consumed" />
      </Section>
    </Page>
  ),
};
