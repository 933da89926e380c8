import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { InputWithLabel, type InputWithLabelProps } from '@/design-system/inputs/InputWithLabel';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ placeholder: { defaultMessage: 'YYYY', id: 'tmu18xW1' } });

type YearFieldProps = Pick<InputWithLabelProps, 'errorText' | 'onChangeText' | 'testID'> & {
  title: string;
  value: string;
};

export function YearField(props: YearFieldProps) {
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  return (
    <InputWithLabel
      {...props}
      // The stored years can arrive after older ones.
      alwaysPassByValue
      autoFocus={false}
      containerStyle={styles.field}
      keyboardType="numeric"
      multiline={false}
      placeholder={formatMessage(messages.placeholder)}
      routeName={routeName}
    />
  );
}

const styles = StyleSheet.create({ field: { flex: 1 } });
