import type { StyleProp, ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { MIXED_CODE, type BottleSizeKey } from '@/constants/bottles';
import { defineMessages } from '@/utils/defineMessages';

import { messages as formMessages } from '../form/messages';
import { CodeDropDown } from './CodeDropDown';
import { useBottleSizeInput } from './options/useBottleSizeInput';

const messages = defineMessages({
  label: { defaultMessage: 'Bottle Size', id: 'kNR4KL5D' },
  placeholder: { defaultMessage: 'Select Bottle Size...', id: 'K83cKvr2' },
});

type BottleSizeInputProps = {
  value?: BottleSizeKey | typeof MIXED_CODE;
  onChange?: (iSize: BottleSizeKey) => void;
  placeholder?: string;
  error?: { message?: string };
  style?: StyleProp<ViewStyle>;
};

export function BottleSizeInput({ value, placeholder, error, ...rest }: BottleSizeInputProps) {
  const { formatMessage } = useIntl();
  const { options, analyticsMeta } = useBottleSizeInput();
  const isMixed = value === MIXED_CODE;
  return (
    <CodeDropDown
      {...rest}
      analyticsMeta={analyticsMeta}
      error={error?.message}
      label={formatMessage(messages.label)}
      options={options}
      placeholder={
        isMixed ? formatMessage(formMessages.multiple) : (placeholder ?? formatMessage(messages.placeholder))
      }
      value={isMixed ? undefined : value}
    />
  );
}
