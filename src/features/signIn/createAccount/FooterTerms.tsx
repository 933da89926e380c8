import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, EVENTS } from '@/constants/analytics';
import { TextButton } from '@/design-system/buttons/TextButton';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useLinking } from '@/navigation/webPages/useLinking';
import { PRIVACY_POLICY_URL, TERMS_URL } from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';

import { CREATE_ACCOUNT_STEP_MAP, getStepMeta } from './steps';

const messages = defineMessages({
  agreement: { id: 'DFlZdGjs', defaultMessage: 'By signing up, you agree to the Quorvel' },
  terms: { id: '32rBNKP0', defaultMessage: 'Terms of Service' },
  and: { id: '3mvL2Q/w', defaultMessage: 'and' },
  privacy: { id: 'vx0nkZ8x', defaultMessage: 'Privacy Policy' },
});

export function FooterTerms() {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { track } = useMixpanel();
  const { openUrl } = useLinking();
  const textProps = { color: theme.colors.gray[600], style: styles.text, variant: 'bodySmall' } as const;

  const open = (label: string, url: string) => () => {
    track(EVENTS.PRESS_BUTTON, { ...getStepMeta(CREATE_ACCOUNT_STEP_MAP.NAME), action: ACTIONS.PRESS, label });
    void openUrl(url);
  };

  return (
    <View style={styles.row}>
      <Text {...textProps}>{formatMessage(messages.agreement)} </Text>
      <TextButton onPress={open('Terms of Service', TERMS_URL)}>{formatMessage(messages.terms)}</TextButton>
      <Text {...textProps}> {formatMessage(messages.and)} </Text>
      <TextButton onPress={open('Privacy Policy', PRIVACY_POLICY_URL)}>{formatMessage(messages.privacy)}</TextButton>
    </View>
  );
}

const getStyles = themed(() => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  text: { textAlign: 'center' },
}));
