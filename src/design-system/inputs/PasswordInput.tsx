import { useState } from 'react';
import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { adornmentTouchTarget } from './adornmentTouchTarget';
import { InputWithLabel, type InputWithLabelProps } from './InputWithLabel';

const messages = defineMessages({
  show: { defaultMessage: 'Show password', id: 'JHTwdBUJ' },
  hide: { defaultMessage: 'Hide password', id: 'K3fWTvgK' },
});

const EYE_COLOR = 'rgb(144,144,144)';

type PasswordInputProps = InputWithLabelProps & { type?: 'password' };

export function PasswordInput({ type, testID, ...rest }: PasswordInputProps) {
  const { formatMessage } = useIntl();
  const [isHidden, setIsHidden] = useState(true);

  return (
    <InputWithLabel
      {...rest}
      autoCapitalize="none"
      errorTextTestID={testID ? `${testID}-error-text` : 'error-text'}
      // Multiline fields can't hide their text.
      multiline={false}
      right={
        <QuorvelIcon
          accessibilityLabel={formatMessage(isHidden ? messages.show : messages.hide)}
          color={EYE_COLOR}
          name={isHidden ? 'EyeSlash' : 'Eye'}
          onPress={() => setIsHidden(!isHidden)}
          pressableStyle={adornmentTouchTarget}
          size={20}
        />
      }
      secureTextEntry={isHidden}
      testID={testID}
    />
  );
}
