import { View, type StyleProp, type ViewStyle } from 'react-native';
import { FormattedMessage } from 'react-intl';

import { ErrorText } from '@/design-system/inputs/ErrorText';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { Stepper, type StepperValue } from '@/design-system/inputs/choices/Stepper';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ label: { defaultMessage: 'Bottle Quantity', id: 'fo1hM3Lm' } });

type InputQuantityProps = {
  quantity: StepperValue;
  setQuantity: (quantity: StepperValue) => void;
  /** Applies to the buttons only. */
  minValue?: number;
  disabled?: boolean;
  errorMessage?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

export const InputQuantity = ({ quantity, setQuantity, errorMessage, containerStyle, ...rest }: InputQuantityProps) => (
  <View style={containerStyle}>
    <InputLabel>
      <FormattedMessage {...messages.label} />
    </InputLabel>
    <Stepper {...rest} onChange={setQuantity} value={quantity} />
    {!!errorMessage && <ErrorText>{errorMessage}</ErrorText>}
  </View>
);
