import { useIntl } from 'react-intl';
import { ScrollView, View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { testSettingsScreen } from '@/constants/testIds';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { formStyles } from '@/design-system/forms/formStyles';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useGoToGiveFeedback } from '@/navigation/webPages/useGoToGiveFeedback';
import { useLinking } from '@/navigation/webPages/useLinking';
import { configuration } from '@/platform/configuration';
import { APP_VERSION } from '@/platform/deviceInfo';
import { ABOUT_US_URL, PRIVACY_POLICY_URL, SUPPORT_URL, TERMS_URL } from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';

import { useAvailableFeatureMembership } from '../beta/useAvailableFeatureMembership';
import { SettingsCard } from '../SettingsCard';
import { SignOutButton } from './SignOutButton';

const messages = defineMessages({
  account: { defaultMessage: 'Account', id: 'TwyMauNL' },
  editProfile: { defaultMessage: 'Edit Profile', id: 'usAvMrRT' },
  accountDetails: { defaultMessage: 'Account Details', id: 'mYx8svd5' },
  preferences: { defaultMessage: 'Preferences', id: 'PCSt5TwT' },
  notifications: { defaultMessage: 'Notifications', id: 'NAidKbB0' },
  privacy: { defaultMessage: 'Privacy', id: 'cXBJ7U9L' },
  display: { defaultMessage: 'Display', id: '64NAinTq' },
  feedback: { defaultMessage: 'Feedback', id: 'Ejhdi47J' },
  giveFeedback: { defaultMessage: 'Give Feedback', id: '6jDabxQK' },
  betaFeatures: { defaultMessage: 'Beta Features', id: 'rZ7kLdp7' },
  help: { defaultMessage: 'Help', id: 'SENRquss' },
  helpCenter: { defaultMessage: 'Help Center', id: 'HtSDycEl' },
  contactUs: { defaultMessage: 'Contact Us', id: 'hZOGLSEc' },
  about: { defaultMessage: 'About', id: 'g5pX+amk' },
  aboutUs: { defaultMessage: 'About Us', id: 'ZjDH42XQ' },
  privacyPolicy: { defaultMessage: 'Privacy Policy', id: 'vx0nkZ8x' },
  terms: { defaultMessage: 'Terms & Conditions', id: 'arPp4eP7' },
  licenses: { defaultMessage: 'Licenses', id: 'MIUjt2iv' },
  build: { defaultMessage: 'Build:', id: '0qjl3+r1' },
});

/** Not translated, because builds for members never show them. */
const forDevelopers = { title: 'Internal DevMode Options', catalogue: 'Open Storybook' };

export const SettingsScreen = withConfirmationModal(function SettingsScreen() {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const inset = useColumnInset();
  const { formatMessage } = useIntl();
  const { height } = useTabBarVisibility();
  const openRoute = useOpenRoute();
  const { openUrl } = useLinking();
  const { goToGiveFeedback } = useGoToGiveFeedback();
  const build = [formatMessage(messages.build), APP_VERSION].join(' ');
  const hasBetaFeatures = useAvailableFeatureMembership().length > 0;

  const screenRow = (label: keyof typeof messages, route: string) => ({
    label: formatMessage(messages[label]),
    onPress: () => openRoute(route),
  });
  const webRow = (label: keyof typeof messages, open: () => Promise<void>) => ({
    label: formatMessage(messages[label]),
    onPress: () => void open(),
    opensWebPage: true,
  });

  return (
    <ScrollView
      contentContainerStyle={[
        containerStyles.scrollContentContainer,
        formStyles.belowHeader,
        { paddingBottom: height + theme.spacing.large },
      ]}
      showsVerticalScrollIndicator={false}
      style={styles.screen}
      testID={testSettingsScreen}
    >
      <SettingsCard
        rows={[screenRow('editProfile', ROUTES.EDIT_PROFILE), screenRow('accountDetails', ROUTES.ACCOUNT_SETTINGS)]}
        title={formatMessage(messages.account)}
      />
      <SettingsCard
        rows={[
          screenRow('notifications', ROUTES.NOTIFICATION_SETTINGS),
          screenRow('privacy', ROUTES.PRIVACY_SETTINGS),
          screenRow('display', ROUTES.DISPLAY_SETTINGS),
        ]}
        title={formatMessage(messages.preferences)}
      />
      <SettingsCard
        rows={[
          webRow('giveFeedback', goToGiveFeedback),
          ...(hasBetaFeatures ? [screenRow('betaFeatures', ROUTES.BETA_FEATURES)] : []),
        ]}
        title={formatMessage(messages.feedback)}
      />
      <SettingsCard
        rows={[webRow('helpCenter', () => openUrl(SUPPORT_URL)), screenRow('contactUs', ROUTES.CONTACT_US)]}
        title={formatMessage(messages.help)}
      />
      <SettingsCard
        rows={[
          webRow('aboutUs', () => openUrl(ABOUT_US_URL)),
          webRow('privacyPolicy', () => openUrl(PRIVACY_POLICY_URL)),
          webRow('terms', () => openUrl(TERMS_URL)),
          screenRow('licenses', ROUTES.LICENSES),
        ]}
        title={formatMessage(messages.about)}
      />
      <View style={[styles.footer, inset]}>
        <Text color={theme.colors.gray[500]}>{build}</Text>
        <SignOutButton />
      </View>
      {configuration.features.enableStorybook && (
        <SettingsCard
          rows={[{ label: forDevelopers.catalogue, onPress: () => openRoute(ROUTES.STORYBOOK) }]}
          title={forDevelopers.title}
        />
      )}
    </ScrollView>
  );
});

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  footer: { alignItems: 'center', alignSelf: 'stretch', gap: spacing.large, paddingVertical: spacing.large },
}));
