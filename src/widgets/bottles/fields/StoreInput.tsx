import { useIntl } from 'react-intl';

import { testStoreInput } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { DismissableCallout } from './DismissableCallout';
import { NameDropDown, type NameInputProps } from './NameDropDown';
import { useStoreNameInput } from './options/useStoreNameInput';

const messages = defineMessages({
  label: { defaultMessage: 'Store', id: 'RTOlSmyZ' },
  placeholder: { defaultMessage: 'Select Store...', id: 'DqEHO/4a' },
  search: { defaultMessage: 'Search for or create new...', id: '6g/GqdzB' },
});

export function StoreInput({ label, placeholder, selectSheetPlaceholder, ...rest }: NameInputProps) {
  const { formatMessage } = useIntl();
  const { options, handleAddNewStore, analyticsMeta } = useStoreNameInput();
  return (
    <NameDropDown
      {...rest}
      analyticsMeta={analyticsMeta}
      callout={<DismissableCallout action="STORE" />}
      handleAddNew={handleAddNewStore}
      label={label || formatMessage(messages.label)}
      options={options}
      placeholder={placeholder ?? formatMessage(messages.placeholder)}
      selectSheetPlaceholder={selectSheetPlaceholder || formatMessage(messages.search)}
      testID={testStoreInput}
    />
  );
}
