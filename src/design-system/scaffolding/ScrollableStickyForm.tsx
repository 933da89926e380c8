import type { ReactElement, ReactNode, Ref } from 'react';
import {
  Keyboard,
  View,
  type GestureResponderEvent,
  type ScrollView,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { testStickyFormSubmitButton } from '@/constants/testIds';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

import { Button, type ButtonProps } from '../buttons/Button';
import { isBusy, type SendingStatus } from '../forms/useSending';
import { FlexRow } from './FlexRow';
import { containerStyles } from '../text/containerStyles';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { ScrollableSticky } from './ScrollableSticky';

const messages = defineMessages({
  submit: { defaultMessage: 'Submit', id: 'wSZR47Y5' },
  locked: {
    defaultMessage: 'This may have been saved already. The form is locked until you try again.',
    id: 'TnX+FJ0n',
  },
});

type ScrollableStickyFormProps = Omit<ScrollViewProps, 'children'> & {
  ref?: Ref<ScrollView>;
  header?: ReactElement;
  children?: ReactNode;
  /** Rendered above the footer's buttons. */
  footerChildren?: ReactNode;
  onSubmit?: (event: GestureResponderEvent) => void;
  buttonText?: string;
  submitting?: boolean;
  /** Shows the button as busy. Unlike `submitting`, this doesn't disable the content. */
  loading?: boolean;
  /** Of the form's request. Locks the content while only a retry can find out whether it was saved. */
  status?: SendingStatus;
  disabled?: boolean;
  footerButtonIcon?: string;
  submitButtonStyle?: StyleProp<ViewStyle>;
  secondarySubmitButtonProps?: ButtonProps;
  containerButtonStyle?: StyleProp<ViewStyle>;
  footerViewStyle?: StyleProp<ViewStyle>;
  /** Replaces the whole content of the footer. */
  renderFooter?: () => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  scrollViewContentStyle?: StyleProp<ViewStyle>;
};

export function ScrollableStickyForm({
  ref,
  header,
  children,
  footerChildren,
  onSubmit,
  buttonText,
  submitting = false,
  loading = false,
  status = 'idle',
  disabled = false,
  footerButtonIcon,
  submitButtonStyle,
  secondarySubmitButtonProps,
  containerButtonStyle,
  footerViewStyle,
  renderFooter,
  containerStyle,
  scrollViewContentStyle,
  testID,
  ...scrollViewProps
}: ScrollableStickyFormProps) {
  const styles = getStyles(useCustomTheme());
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const { formatMessage } = useIntl();
  const label = buttonText ?? formatMessage(messages.submit);
  const isSubmitting = submitting || isBusy(status);
  const isLocked = status === 'unclear';

  const submit = (event: GestureResponderEvent) => {
    Keyboard.dismiss();
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      category: CATEGORIES.MY_WINES,
      entity: ENTITY.BUTTON,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      label: `${label} - ${testStickyFormSubmitButton}`,
    });
    onSubmit?.(event);
  };

  const renderButtons = () => (
    <>
      {footerChildren}
      <FlexRow style={[containerStyles.maxWidthContainer, styles.buttons, containerButtonStyle]}>
        {secondarySubmitButtonProps && (
          <View style={styles.secondary}>
            <Button contentStyle={styles.secondaryContent} mode="text" {...secondarySubmitButtonProps} />
          </View>
        )}
        <Button
          disabled={disabled}
          icon={footerButtonIcon}
          label={label}
          loading={loading || isSubmitting}
          onPress={submit}
          style={[styles.submit, submitButtonStyle]}
          testID={testStickyFormSubmitButton}
        />
      </FlexRow>
    </>
  );

  return (
    <ScrollableSticky
      containerStyle={containerStyle}
      footerViewProps={{ style: [styles.footer, footerViewStyle] }}
      ref={ref}
      renderFooter={() => (
        <>
          {isLocked && (
            <Text style={styles.locked} variant="bodySmall">
              {formatMessage(messages.locked)}
            </Text>
          )}
          {(renderFooter ?? renderButtons)()}
        </>
      )}
      renderHeader={() => header}
      renderMiddle={() => children}
      scrollViewContentStyle={scrollViewContentStyle}
      scrollViewProps={scrollViewProps}
      submitting={isSubmitting || isLocked}
      testID={testID}
    />
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  footer: { alignSelf: 'stretch', backgroundColor: colors.white, paddingHorizontal: spacing.large },
  locked: { marginBottom: spacing.base, textAlign: 'center' },
  buttons: { justifyContent: 'space-between' },
  secondary: { alignItems: 'center', flex: 1 },
  secondaryContent: { justifyContent: 'flex-start' },
  submit: { flex: 1 },
}));
