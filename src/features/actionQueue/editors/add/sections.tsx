import { useController } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import { Callout } from '@/design-system/callouts/Callout';
import { defineMessages } from '@/utils/defineMessages';
import { BottleBinInput } from '@/widgets/bottles/fields/BottleBinInput';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { BottleStatusInput } from '@/widgets/bottles/fields/BottleStatusInput';
import { FormSection } from '@/widgets/bottles/form/FormSection';
import { HalfWidthRow } from '@/widgets/bottles/form/HalfWidthRow';
import { BottleNoteField, QuantityField, SizeField } from '@/widgets/bottles/form/sharedFields';
import { messages as formMessages } from '@/widgets/bottles/form/messages';

import type { BulkForm } from './useBulkForm';

const messages = defineMessages({ storageInformation: { defaultMessage: 'Storage Information', id: 'GbGvCewe' } });

type SectionProps = { bulk: BulkForm };

export function BottleInformation({ bulk: { form, status } }: SectionProps) {
  const { formatMessage } = useIntl();
  return (
    <FormSection title={formatMessage(formMessages.bottleInformation)}>
      <HalfWidthRow>
        <QuantityField control={form.sharedControl} disabled={status === BottleState.CONSUMED} minValue={1} />
        <SizeField control={form.sharedControl} isBesideQuantity />
      </HalfWidthRow>
      <BottleNoteField control={form.sharedControl} />
      <Callout variant="muted">{formatMessage(formMessages.bottleNoteCallout)}</Callout>
    </FormSection>
  );
}

export function StorageInformation({ bulk: { form, status, chooseStatus } }: SectionProps) {
  const { control } = form;
  const { formatMessage } = useIntl();
  const { field: location } = useController({ control, name: 'location' });
  const { field: bin } = useController({ control, name: 'bin' });
  return (
    <FormSection title={formatMessage(messages.storageInformation)}>
      <BottleStatusInput
        onChange={chooseStatus}
        placeholder={status === undefined ? formatMessage(formMessages.multiple) : undefined}
        value={status}
      />
      {status === BottleState.IN_MY_CELLAR && (
        <HalfWidthRow>
          <BottleLocationInput onChange={location.onChange} value={location.value} />
          <BottleBinInput onChange={bin.onChange} selectedLocation={location.value} value={bin.value} />
        </HalfWidthRow>
      )}
    </FormSection>
  );
}
