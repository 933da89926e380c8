import { useIntl } from 'react-intl';

import { testBottleLocationInput } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { messages as formMessages } from '../form/messages';
import { DismissableCallout } from './DismissableCallout';
import { NameDropDown, type NameInputProps } from './NameDropDown';
import { useLocationInput } from './options/useLocationInput';

const messages = defineMessages({
  placeholder: { defaultMessage: 'Select Location...', id: 'myAr6u5O' },
});

export function BottleLocationInput({ label, placeholder, ...rest }: NameInputProps) {
  const { formatMessage } = useIntl();
  const { options, handleAddNewLocation, analyticsMeta } = useLocationInput();
  return (
    <NameDropDown
      {...rest}
      analyticsMeta={analyticsMeta}
      callout={<DismissableCallout action="LOCATION" />}
      handleAddNew={handleAddNewLocation}
      label={label || formatMessage(formMessages.locationLabel)}
      options={options}
      placeholder={placeholder || formatMessage(messages.placeholder)}
      testID={testBottleLocationInput}
    />
  );
}
