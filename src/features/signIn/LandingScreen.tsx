import { View } from 'react-native';
import { useIntl } from 'react-intl';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testCreateAccountButton, testPortalScreen, testSignInButton } from '@/constants/testIds';
import { Image } from '@/design-system/avatars/Image';
import { Button } from '@/design-system/buttons/Button';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useLightStatusBar } from '@/navigation/useLightStatusBar';
import { defineMessages } from '@/utils/defineMessages';

import { SvgComponent } from './SvgComponent';
import { useResolveExpiredSession } from './useResolveExpiredSession';

const messages = defineMessages({
  headline: { id: 'z4bPOQu4', defaultMessage: 'The most trusted wine community' },
  logIn: { id: 'r2Jjmsae', defaultMessage: 'Log In' },
  signUp: { id: '39AHJmow', defaultMessage: 'Sign Up' },
});

const pressMeta = { screen_name: ROUTES.PORTAL, action: ACTIONS.PRESS, category: CATEGORIES.AUTHENTICATION };

/** The portal: the first screen for everybody who is not signed in. */
export function LandingScreen() {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { bottom, top } = useSafeAreaInsets();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const isResolving = useResolveExpiredSession();
  useLightStatusBar();

  const openSignIn = () => {
    track(EVENTS.PRESS_SECONDARY_ACTION, { ...pressMeta, label: 'Log In' });
    openRoute(ROUTES.SIGN_IN, { email: '' });
  };
  const openCreateAccount = () => {
    track(EVENTS.PRESS_PRIMARY_ACTION, { ...pressMeta, label: 'Sign Up' });
    openRoute(ROUTES.CREATE_ACCOUNT);
  };

  return (
    <View style={styles.screen} testID={testPortalScreen}>
      <View style={styles.picture}>
        <Image
          contentFit="cover"
          // Otherwise the bottle would overlap the headline on wide screens.
          contentPosition={{ left: '50%', top: '38%' }}
          source={require('@/assets/images/pouringwine.jpg')}
          style={styles.background}
        />
        <View style={[styles.welcome, { paddingTop: top + theme.spacing.extraLarge }]}>
          <SvgComponent />
          <Text accessibilityRole="header" color={theme.colors.white} style={styles.headline} variant="headlineMedium">
            {formatMessage(messages.headline)}
          </Text>
        </View>
      </View>
      <View style={[styles.footer, { paddingBottom: bottom + theme.spacing.large }]}>
        <View style={[containerStyles.maxWidthContainer, styles.buttons]}>
          <Button
            label={formatMessage(messages.logIn)}
            loading={isResolving}
            onPress={openSignIn}
            size="lg"
            style={styles.button}
            testID={testSignInButton}
            variant="secondary"
          />
          <Button
            label={formatMessage(messages.signUp)}
            onPress={openCreateAccount}
            size="lg"
            style={styles.button}
            testID={testCreateAccountButton}
          />
        </View>
      </View>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.white, flex: 1 },
  // Dark behind the white headline until the picture has loaded.
  picture: { backgroundColor: colors.gray[900], flex: 1, overflow: 'hidden' },
  // On small screens this crops the glass, instead of letting the bottle overlap the headline.
  background: { height: '100%', left: 0, minHeight: 570, position: 'absolute', right: 0, top: 0 },
  welcome: { alignItems: 'center', gap: spacing.larger, paddingHorizontal: spacing.small },
  headline: { textAlign: 'center' },
  footer: { backgroundColor: colors.white, padding: spacing.large },
  buttons: { flexDirection: 'row', gap: spacing.baseAndAHalf },
  button: { flexShrink: 1, width: '50%' },
}));
