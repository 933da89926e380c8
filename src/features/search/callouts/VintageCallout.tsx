import { FormattedMessage } from 'react-intl';

import { NON_VINTAGE } from '@/constants/bottles';
import { Callout } from '@/design-system/callouts/Callout';
import { Bold } from '@/design-system/text/Bold';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  missing: {
    defaultMessage:
      'The <vintage></vintage> for this wine is not on Quorvel. Tap on the Vintage button below to add it.',
    id: 'TOUiP3Fc',
  },
  searched: {
    defaultMessage:
      "Looks like you're searching for a <vintage></vintage>. You can view all vintages or add a new one below.",
    id: 'obX8INXX',
  },
  vintage: { defaultMessage: '{vintage} vintage', id: '4QpLHjH3' },
});

type VintageCalloutProps = {
  /** The one that was searched for. */
  vintage: number;
  /** The only wine that was found doesn't have it. */
  isMissingVintage?: boolean;
};

export function VintageCallout({ vintage, isMissingVintage = false }: VintageCalloutProps) {
  const { colors } = useCustomTheme();
  const year = vintage === NON_VINTAGE ? 'non' : String(vintage);
  return (
    <Callout icon={null}>
      <Text color={colors.gray[700]} variant="bodySmall" weight="medium">
        <FormattedMessage
          {...(isMissingVintage ? messages.missing : messages.searched)}
          values={{
            vintage: () => (
              <Bold key="vintage" variant="bodySmall">
                <FormattedMessage {...messages.vintage} values={{ vintage: year }} />
              </Bold>
            ),
          }}
        />
      </Text>
    </Callout>
  );
}
