import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Button, type ButtonProps } from '@/design-system/buttons/Button';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type FooterButtonProps = Pick<ButtonProps, 'disabled' | 'label' | 'loading' | 'onPress' | 'testID'>;

type QueueableFormProps = {
  submitButton: FooterButtonProps;
  queueButton?: FooterButtonProps;
  isBusy: boolean;
  isLocked: boolean;
  testID: string;
  children: ReactNode;
};

export function QueueableForm({ submitButton, queueButton, isBusy, isLocked, testID, children }: QueueableFormProps) {
  const styles = getStyles(useCustomTheme());
  const renderFooter = () => (
    <View style={[containerStyles.maxWidthContainer, styles.footer]}>
      <Button {...submitButton} />
      {queueButton && <Button {...queueButton} variant="secondary" />}
    </View>
  );
  return (
    <ScrollableStickyForm
      isLocked={isLocked}
      renderFooter={renderFooter}
      scrollViewContentStyle={formStyles.screenContainer}
      submitting={isBusy}
      testID={testID}
    >
      <View style={formStyles.formContainer}>{children}</View>
    </ScrollableStickyForm>
  );
}

const getStyles = themed(({ spacing }) => ({ footer: { gap: spacing.base } }));
