import { useIntl } from 'react-intl';

import { testBottleBinInput } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { messages as formMessages } from '../form/messages';
import { DismissableCallout } from './DismissableCallout';
import { NameDropDown, type NameInputProps } from './NameDropDown';
import { useBinInput } from './options/useBinInput';

const messages = defineMessages({
  placeholder: { defaultMessage: 'Select Bin...', id: 'iq4XwPew' },
});

type BottleBinInputProps = NameInputProps & {
  disabled?: boolean;
  /** Offers this location's bins, and adds new ones to it. */
  selectedLocation?: string;
};

export function BottleBinInput({ label, placeholder, selectedLocation, ...rest }: BottleBinInputProps) {
  const { formatMessage } = useIntl();
  const { options, handleAddNewBin, analyticsMeta } = useBinInput({ selectedLocation });
  return (
    <NameDropDown
      {...rest}
      analyticsMeta={analyticsMeta}
      callout={<DismissableCallout action="BIN" />}
      handleAddNew={handleAddNewBin}
      label={label || formatMessage(formMessages.binLabel)}
      options={options}
      placeholder={placeholder ?? formatMessage(messages.placeholder)}
      testID={testBottleBinInput}
    />
  );
}
