import { useController, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import { testBottleNoteInput, testDeliveryDateInputId } from '@/constants/testIds';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';
import { BottleBinInput } from '@/widgets/bottles/fields/BottleBinInput';
import { BottleDateInput } from '@/widgets/bottles/fields/BottleDateInput';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { linkedFields } from '@/widgets/bottles/form/useBottleForm';

import { BottleSelectionInput } from '../selection/BottleSelectionInput';
import type { DeliveryFormValues } from './useDeliveryForm';

const messages = defineMessages({
  notePlaceholder: { defaultMessage: "Signed by winemaker, Coravin'd, or any unique bottle details", id: '9/LbH9Xx' },
});

const PENDING = [BottleState.PENDING];
const NOTE_HEIGHT = 80;

type FieldProps = { control: Control<DeliveryFormValues> };
type PlaceProps = FieldProps & { wineId: number };
type NoteProps = FieldProps & {
  /** Of the selected bottles. */
  ownNote: string;
};

export const DeliveryFields = ({ control, wineId, ownNote }: PlaceProps & NoteProps) => (
  <>
    <Place control={control} wineId={wineId} />
    <DeliveryDate control={control} />
    <Note control={control} ownNote={ownNote} />
  </>
);

function Place({ control, wineId }: PlaceProps) {
  const selection = useController({ control, name: 'iBottles', rules: linkedFields.iBottles });
  const location = useController({ control, name: 'location', rules: linkedFields.location });
  const bin = useController({ control, name: 'bin', rules: linkedFields.bin });

  const chooseLocation = (name: string) => {
    location.field.onChange(name);
    bin.field.onChange('');
  };

  return (
    <>
      <BottleSelectionInput
        error={selection.fieldState.error?.message}
        includedBottleStates={PENDING}
        iWine={wineId}
        onChange={selection.field.onChange}
        value={selection.field.value}
      />
      <BottleLocationInput
        error={location.fieldState.error?.message}
        onChange={chooseLocation}
        value={location.field.value}
      />
      <BottleBinInput
        error={bin.fieldState.error?.message}
        onChange={bin.field.onChange}
        selectedLocation={location.field.value}
        value={bin.field.value}
      />
    </>
  );
}

function DeliveryDate({ control }: FieldProps) {
  const { formatMessage } = useIntl();
  const { field, fieldState } = useController({ control, name: 'deliveryDate' });
  return (
    <BottleDateInput
      error={fieldState.error?.message}
      label={formatMessage(formMessages.deliveryDate)}
      onBlur={field.onBlur}
      onChange={field.onChange}
      testID={testDeliveryDateInputId}
      value={field.value}
    />
  );
}

function Note({ control, ownNote }: NoteProps) {
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const { field, fieldState } = useController({ control, name: 'bottleNote' });
  return (
    <InputWithLabel
      // Controlled, because the note changes with the selected bottles.
      alwaysPassByValue
      autoFocus={false}
      errorText={fieldState.error?.message}
      inputHeight={NOTE_HEIGHT}
      maxLength={NOTE_LENGTHS.BOTTLE}
      onBlur={field.onBlur}
      onChangeText={field.onChange}
      optional
      placeholder={formatMessage(messages.notePlaceholder)}
      routeName={routeName}
      testID={testBottleNoteInput}
      title={formatMessage(formMessages.bottleNoteLabel)}
      value={field.value ?? ownNote}
    />
  );
}
