import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Button, type ButtonProps } from '@/design-system/buttons/Button';
import { isBusy, type SendingStatus } from '@/design-system/forms/useSending';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type FooterButtonProps = Pick<ButtonProps, 'disabled' | 'label' | 'onPress' | 'testID'>;

type QueueableFormProps = {
  submitButton: FooterButtonProps;
  queueButton?: FooterButtonProps;
  status: SendingStatus;
  testID: string;
  children: ReactNode;
};

export function QueueableForm({ submitButton, queueButton, status, testID, children }: QueueableFormProps) {
  const styles = getStyles(useCustomTheme());
  const renderFooter = () => (
    <View style={[containerStyles.maxWidthContainer, styles.footer]}>
      <Button {...submitButton} loading={isBusy(status)} />
      {/* Bottles that may have been saved must not be queued as well. */}
      {queueButton && (
        <Button {...queueButton} disabled={queueButton.disabled || status !== 'idle'} variant="secondary" />
      )}
    </View>
  );
  return (
    <ScrollableStickyForm
      renderFooter={renderFooter}
      scrollViewContentStyle={formStyles.screenContainer}
      status={status}
      testID={testID}
    >
      <View style={formStyles.formContainer}>{children}</View>
    </ScrollableStickyForm>
  );
}

const getStyles = themed(({ spacing }) => ({ footer: { gap: spacing.base } }));
