import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { formStyles } from '@/design-system/forms/formStyles';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ save: { defaultMessage: 'Save', id: 'jvo0vs3n' } });

type SettingsFormProps = Pick<
  ComponentProps<typeof ScrollableStickyForm>,
  'buttonText' | 'children' | 'disabled' | 'onSubmit' | 'secondarySubmitButtonProps' | 'submitting' | 'testID'
>;

export function SettingsForm({ children, buttonText, ...rest }: SettingsFormProps) {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const { height } = useTabBarVisibility();
  return (
    <ScrollableStickyForm
      {...rest}
      buttonText={buttonText ?? formatMessage(messages.save)}
      scrollViewContentStyle={[formStyles.screenContainer, { backgroundColor: colors.background }]}
    >
      <View style={[formStyles.formContainer, { paddingBottom: height }]}>{children}</View>
    </ScrollableStickyForm>
  );
}
