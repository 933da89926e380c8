import type { StyleProp, ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { MIXED_CODE, type ConsumptionTypeKey } from '@/constants/bottles';
import { BottomSheetFooterButton } from '@/design-system/sheets/footers/BottomSheetFooterButton';
import { useGetBottomSheetFooterHeight } from '@/design-system/sheets/sheetHeights';
import { defineMessages } from '@/utils/defineMessages';

import { messages as formMessages } from '../form/messages';
import { CodeDropDown } from './CodeDropDown';
import { useConsumptionTypeInput, type ExcludedConsumptionTypes } from './options/useConsumptionTypeInput';

const messages = defineMessages({ label: { defaultMessage: 'Consumption Reason', id: 'AtZW8tFH' } });

type ConsumptionTypeInputProps = ExcludedConsumptionTypes & {
  value?: ConsumptionTypeKey | typeof MIXED_CODE;
  onChange?: (iConsumptionType: ConsumptionTypeKey) => void;
  error?: string;
  style?: StyleProp<ViewStyle>;
};

export function ConsumptionTypeInput({
  value,
  excludeInCellarConsumptionTypes,
  excludeNotMyBottleConsumptionTypes,
  ...rest
}: ConsumptionTypeInputProps) {
  const { formatMessage } = useIntl();
  const footerHeight = useGetBottomSheetFooterHeight();
  const { options, analyticsMeta } = useConsumptionTypeInput({
    excludeInCellarConsumptionTypes,
    excludeNotMyBottleConsumptionTypes,
  });
  const isMixed = value === MIXED_CODE;
  return (
    <CodeDropDown
      {...rest}
      analyticsMeta={analyticsMeta}
      customContainerStyle={{ paddingBottom: footerHeight }}
      footerComponent={excludeInCellarConsumptionTypes ? BottomSheetFooterButton : undefined}
      label={formatMessage(messages.label)}
      options={options}
      placeholder={isMixed ? formatMessage(formMessages.multiple) : undefined}
      value={isMixed ? undefined : value}
    />
  );
}
