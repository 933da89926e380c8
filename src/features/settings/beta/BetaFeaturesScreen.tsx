import { Fragment } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { Divider } from 'react-native-paper';

import { Card } from '@/design-system/cards/Card';
import { formStyles } from '@/design-system/forms/formStyles';
import { InlineLink } from '@/design-system/text/InlineLink';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { BETA_PROGRAM_EMAIL } from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';
import { WhenMemberLoaded } from '@/widgets/members/WhenMemberLoaded';

import { SettingsForm } from '../SettingsForm';
import { AvailableBetaFeature } from './AvailableBetaFeature';
import { useBetaForm } from './useBetaForm';

const messages = defineMessages({
  availableBetaFeatures: { defaultMessage: 'Try new features first', id: 'ezBHJ9oc' },
  betaFeaturesDescription: {
    defaultMessage:
      'Shape the future of Quorvel by trying Beta features and sharing your feedback with us! Beta features are experimental and may lead to a less stable experience. For more details, email us at',
    id: 'ylDEgTA3',
  },
  chooseFeatures: { defaultMessage: 'Choose which features you’d like to turn on.', id: 'wbFkDWPR' },
});

const FULL_STOP = '.';

export const BetaFeaturesScreen = () => (
  <WhenMemberLoaded>
    <BetaFeatures />
  </WhenMemberLoaded>
);

function BetaFeatures() {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const isTabletLandscape = useIsTabletLandscape();
  const { memberships, choices, choose, isSaving, save } = useBetaForm();
  const introduction = `${formatMessage(messages.betaFeaturesDescription)} `;
  // Does nothing on devices without a mail app.
  const writeMail = () => void openExternalUrl(`mailto:${BETA_PROGRAM_EMAIL}`).catch(() => {});
  return (
    <SettingsForm onSubmit={() => void save()} submitting={isSaving} testID="beta-features">
      <View style={[styles.frame, !isTabletLandscape && styles.narrow]}>
        <Card isResponsive={false} style={formStyles.section}>
          <View style={styles.introduction}>
            <Text accessibilityRole="header" variant="headlineMedium">
              {formatMessage(messages.availableBetaFeatures)}
            </Text>
            <Text color={theme.colors.gray[500]} variant="bodySmall">
              {introduction}
              <InlineLink color={theme.colors.primary} onPress={writeMail} style={styles.link} variant="bodySmall">
                {BETA_PROGRAM_EMAIL}
              </InlineLink>
              {FULL_STOP}
            </Text>
          </View>
          <Text color={theme.colors.gray[500]} variant="bodySmall">
            {formatMessage(messages.chooseFeatures)}
          </Text>
          <View>
            {memberships.map(({ iFeatureMembership, displayName, description, url }, index) => (
              <Fragment key={iFeatureMembership}>
                {index > 0 && <Divider />}
                <AvailableBetaFeature
                  description={description}
                  feedbackUrl={url}
                  onChange={(isOn) => choose(iFeatureMembership, isOn)}
                  title={displayName}
                  value={!!choices[iFeatureMembership]}
                />
              </Fragment>
            ))}
          </View>
        </Card>
      </View>
    </SettingsForm>
  );
}

const getStyles = themed(({ spacing }) => ({
  frame: { alignSelf: 'stretch' },
  narrow: { paddingHorizontal: spacing.large, paddingTop: spacing.large },
  introduction: { gap: spacing.base },
  link: { textDecorationLine: 'underline' },
}));
