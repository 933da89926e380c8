import { useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, View } from 'react-native';

import { resendEmailVerification } from '@/api/users';
import FullCircleBackground from '@/design-system/brand/FullCircleBackground';
import type { ButtonProps } from '@/design-system/buttons/Button';
import { HeroButtons } from '@/design-system/dialogs/HeroButtons';
import { HeroMessage } from '@/design-system/dialogs/HeroMessage';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { crashReporter } from '@/platform/reports/crashReporter';
import { selectUserId } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

const messages = defineMessages({
  resend: { defaultMessage: 'Resend Email', id: '0+DTEkIA' },
  explanation: {
    defaultMessage:
      'You must be verified to edit your profile. Check your email and follow the instructions. If you did not receive an email, then you can resend one here.',
    id: 'epzVNdL8',
  },
  dismiss: { defaultMessage: 'Dismiss', id: 'TDaF6JVg' },
  sent: { defaultMessage: 'Verification Sent', id: 'oDNFNP7W' },
  sentExplanation: {
    defaultMessage:
      'We sent an email to the address connected to your account. Check your inbox and click the link to verify your account.',
    id: 'is2R5j0j',
  },
  backToProfile: { defaultMessage: 'Back to Profile', id: 'Y5KQHNiC' },
});

function useResend() {
  const iUser = useAppSelector(selectUserId);
  const { sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const [status, setStatus] = useState<'idle' | 'sending' | 'sent'>('idle');

  const resend = async () => {
    setStatus('sending');
    try {
      if (!iUser) throw new Error('No iUser found');
      await resendEmailVerification({ iUser });
      setStatus('sent');
    } catch (error) {
      crashReporter.report('Resend Email Verification Error', JSON.stringify(describeError(error)));
      setStatus('idle');
      runWhenFocused(sendDefaultErrorMessage);
    }
  };
  return { status, resend };
}

export function ResendEmailVerification() {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  const { height: tabBarHeight } = useTabBarVisibility();
  const { status, resend } = useResend();
  const isSent = status === 'sent';

  const buttons: ButtonProps[] = isSent
    ? [{ label: formatMessage(messages.backToProfile), mode: 'outlined', onPress: goBack }]
    : [
        { label: formatMessage(messages.resend), loading: status === 'sending', onPress: () => void resend() },
        { label: formatMessage(messages.dismiss), mode: 'outlined', onPress: goBack },
      ];

  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingBottom: theme.spacing.extraLarge + tabBarHeight }]}
      style={styles.screen}
    >
      <HeroMessage
        buttons={<HeroButtons buttons={buttons} />}
        icon={
          <View style={styles.icon}>
            <FullCircleBackground color={theme.colors.gray[50]} radius={48} style={styles.circle} />
            <QuorvelIcon color={theme.colors.black} name={isSent ? 'CheckSquare' : 'EnvelopeSimple'} size={60} />
          </View>
        }
        message={formatMessage(isSent ? messages.sentExplanation : messages.explanation)}
        style={[containerStyles.maxWidthContainer, styles.message]}
        title={formatMessage(isSent ? messages.sent : messages.resend)}
      />
    </ScrollView>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  content: { paddingVertical: spacing.extraLarge },
  message: { backgroundColor: colors.background, paddingHorizontal: spacing.larger },
  icon: { alignItems: 'center', height: 96, justifyContent: 'center', width: 96 },
  circle: { position: 'absolute' },
}));
