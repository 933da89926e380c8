import { useController, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';

import type { BulkImport } from '@/api/records/bulkImport';
import { BottleState } from '@/constants/bottles';
import { Callout } from '@/design-system/callouts/Callout';
import { getStepperHeight } from '@/design-system/inputs/choices/Stepper';
import { selectIsMapping } from '@/store/bulkImports/bulkImportsSlice';
import type { ImportFormValues } from '@/store/bulkImports/model/getEditBulkImportsPayload';
import { useAppSelector } from '@/store/store';
import { BottleBinInput } from '@/widgets/bottles/fields/BottleBinInput';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { BottleStatusInput } from '@/widgets/bottles/fields/BottleStatusInput';
import { BottleVintageInput } from '@/widgets/bottles/fields/BottleVintageInput';
import { FormSection } from '@/widgets/bottles/form/FormSection';
import { HalfWidthRow } from '@/widgets/bottles/form/HalfWidthRow';
import { messages } from '@/widgets/bottles/form/messages';
import { BottleNoteField, QuantityField, SizeField } from '@/widgets/bottles/form/sharedFields';
import type { useBottleForm } from '@/widgets/bottles/form/useBottleForm';

type BottleInformationProps = {
  form: ReturnType<typeof useBottleForm<ImportFormValues>>;
  /** `undefined` if several lines are edited. */
  line?: BulkImport;
};

export function BottleInformation({ form: { control, sharedControl }, line }: BottleInformationProps) {
  const { formatMessage } = useIntl();
  return (
    <FormSection title={formatMessage(messages.bottleInformation)}>
      {line ? (
        <>
          <HalfWidthRow>
            <QuantityField control={sharedControl} minValue={1} />
            <Vintage line={line} />
          </HalfWidthRow>
          <HalfWidthRow>
            <SizeField control={sharedControl} />
            <Status control={control} />
          </HalfWidthRow>
        </>
      ) : (
        <Status control={control} />
      )}
      <Place control={control} />
      {line && <BottleNoteField control={sharedControl} />}
      <Callout variant="muted">{formatMessage(messages.bottleNoteCallout)}</Callout>
    </FormSection>
  );
}

/** The choice is saved immediately, not with the form: the field shows what the line has. */
function Vintage({ line }: { line: BulkImport }) {
  const isMapping = useAppSelector(selectIsMapping);
  return (
    <BottleVintageInput
      bulkImportId={line.iBulkImport}
      isLoading={isMapping}
      pressableStyle={{ minHeight: getStepperHeight() }}
      value={line.iWine ? { iWine: line.iWine } : undefined}
    />
  );
}

type FieldProps = { control: Control<ImportFormValues> };

function Status({ control }: FieldProps) {
  const { formatMessage } = useIntl();
  const { field } = useController({ control, name: 'status' });
  return (
    <BottleStatusInput
      onChange={field.onChange}
      placeholder={field.value === undefined ? formatMessage(messages.multiple) : undefined}
      value={field.value}
    />
  );
}

function Place({ control }: FieldProps) {
  const { field: status } = useController({ control, name: 'status' });
  const { field: location } = useController({ control, name: 'location' });
  const { field: bin } = useController({ control, name: 'bin' });
  if (status.value !== BottleState.IN_MY_CELLAR) return null;

  const chooseLocation = (name: string) => {
    location.onChange(name);
    location.onBlur();
  };

  return (
    <HalfWidthRow>
      <BottleLocationInput onChange={chooseLocation} value={location.value} />
      <BottleBinInput onChange={bin.onChange} placeholder="" selectedLocation={location.value} value={bin.value} />
    </HalfWidthRow>
  );
}
