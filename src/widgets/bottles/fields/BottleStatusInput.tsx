import type { StyleProp, ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import type { BottleState } from '@/constants/bottles';
import { defineMessages } from '@/utils/defineMessages';

import { CodeDropDown } from './CodeDropDown';
import { useBottleStatusInput } from './options/useBottleStatusInput';

const messages = defineMessages({ label: { defaultMessage: 'Status', id: 'tzMNF3jW' } });

type BottleStatusInputProps = {
  value?: BottleState;
  onChange?: (state: BottleState) => void;
  placeholder?: string;
  error?: { message?: string };
  style?: StyleProp<ViewStyle>;
};

export function BottleStatusInput({ error, ...rest }: BottleStatusInputProps) {
  const { formatMessage } = useIntl();
  const { options, analyticsMeta } = useBottleStatusInput();
  return (
    <CodeDropDown
      {...rest}
      analyticsMeta={analyticsMeta}
      error={error?.message}
      label={formatMessage(messages.label)}
      options={options}
    />
  );
}
