import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { InlineLink } from '@/design-system/text/InlineLink';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useLinking } from '@/navigation/webPages/useLinking';
import { defineMessages } from '@/utils/defineMessages';

import { SwitchRow } from '../SwitchRow';

const messages = defineMessages({ giveFeedback: { defaultMessage: 'Give Feedback', id: '6jDabxQK' } });

type AvailableBetaFeatureProps = {
  title: string;
  description?: string;
  feedbackUrl?: string;
  value: boolean;
  onChange: (isOn: boolean) => void;
};

export function AvailableBetaFeature({ title, description, feedbackUrl, ...switchProps }: AvailableBetaFeatureProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { openUrl } = useLinking();
  const introduction = description && feedbackUrl ? `${description} ` : description;
  return (
    <View style={styles.feature}>
      <SwitchRow {...switchProps} label={title} />
      {!!(description || feedbackUrl) && (
        <Text
          color={theme.colors.gray[500]}
          style={[styles.description, !description && styles.linkAlone]}
          variant="bodySmall"
        >
          {introduction}
          {!!feedbackUrl && (
            <InlineLink
              color={theme.colors.primary}
              onPress={() => void openUrl(feedbackUrl)}
              style={styles.link}
              variant="bodySmall"
            >
              {formatMessage(messages.giveFeedback)}
            </InlineLink>
          )}
        </Text>
      )}
    </View>
  );
}

const SWITCH_WIDTH = 64;

const getStyles = themed(({ spacing }) => ({
  feature: { paddingVertical: spacing.smaller },
  // As wide as the title, which leaves space for the switch.
  description: { marginTop: -spacing.smaller, paddingBottom: spacing.base, paddingRight: SWITCH_WIDTH },
  // Keeps the link out of the touch target of the switch above.
  linkAlone: { marginTop: spacing.base },
  link: { textDecorationLine: 'underline' },
}));
