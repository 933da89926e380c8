import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { Loading } from '@/design-system/scaffolding/Loading';
import { FooterButton } from '@/design-system/sheets/footers/FooterButton';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { text, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { verifyEmailOnce } from '@/store/members/verifyEmailOnce';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  verified: { defaultMessage: 'Your email has been verified!', id: 'UgmH/vmi' },
  verifiedText: {
    defaultMessage:
      'Thank you for verifying your email address! Now that is done, you can update your profile to share some information about yourself.',
    id: 'qtmY41z5',
  },
  updateProfile: { defaultMessage: 'Update My Profile', id: 'gTGr/gcb' },
  noThanks: { defaultMessage: 'No Thanks', id: 'mgZWr0Qx' },
  failed: { defaultMessage: 'Oops! There was an issue.', id: 'wOMUKCcJ' },
  failedText: {
    defaultMessage: 'We were unable to verify your email at this time. Please try again later!',
    id: '2a+hY3Vg',
  },
  goHome: { defaultMessage: 'Go Home', id: 'lr13V0Z/' },
});

type OutcomeProps = { title: string; titleColor?: string; description: string };

function Outcome({ title, titleColor, description }: OutcomeProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  useScreenTitle(title);
  return (
    <SheetScrollView contentContainerStyle={styles.content} style={styles.sheet}>
      <View accessibilityLiveRegion="polite" style={styles.texts}>
        <Text accessibilityRole="header" color={titleColor} style={styles.centred} variant="headlineMedium">
          {title}
        </Text>
        <Text color={theme.colors.gray[700]} style={styles.centred}>
          {description}
        </Text>
      </View>
    </SheetScrollView>
  );
}

function EmailVerificationError() {
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  return (
    <>
      <Outcome
        description={formatMessage(messages.failedText)}
        title={formatMessage(messages.failed)}
        titleColor={useCustomTheme().colors.red[600]}
      />
      <FooterButton label={formatMessage(messages.goHome)} onPress={goBack} />
    </>
  );
}

function EmailVerified() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const openProfile = () => {
    goBack();
    openRoute(ROUTES.MY_PROFILE);
  };
  return (
    <>
      <Outcome description={formatMessage(messages.verifiedText)} title={formatMessage(messages.verified)} />
      <FooterButton label={formatMessage(messages.updateProfile)} onPress={openProfile}>
        <Button fullwidth label={formatMessage(messages.noThanks)} mode="text" onPress={goBack} />
      </FooterButton>
    </>
  );
}

function VerifyToken({ token }: { token: string }) {
  const styles = getStyles(useCustomTheme());
  const dispatch = useAppDispatch();
  const [isVerified, setIsVerified] = useState(token ? undefined : false);

  useEffect(() => {
    if (token) void dispatch(verifyEmailOnce(token)).then(setIsVerified);
  }, [dispatch, token]);

  const renderOutcome = () => (isVerified ? <EmailVerified /> : <EmailVerificationError />);
  return (
    <KeyboardDismiss style={styles.sheet}>
      {isVerified === undefined ? (
        <View style={styles.loading}>
          <Loading />
        </View>
      ) : (
        renderOutcome()
      )}
    </KeyboardDismiss>
  );
}

/** Verifies the member's e-mail address with the token of the link that was sent to it. */
export const EmailVerification = withRouteParams({ token: withDefault(text, '') }, ({ token }) => (
  <VerifyToken key={token} token={token} />
));

const getStyles = themed(({ spacing }) => ({
  sheet: { flex: 1 },
  loading: { height: 300 },
  content: { padding: spacing.large },
  texts: { gap: spacing.base },
  centred: { textAlign: 'center' },
}));
