import { useIntl } from 'react-intl';

import { Button } from '@/design-system/buttons/Button';
import { HeroCard } from '@/design-system/callouts/HeroCard';
import { Spacing } from '@/design-system/theme/spacing';
import { useLinking } from '@/navigation/webPages/useLinking';
import { getIsTabletDevice } from '@/platform/deviceType';
import { SUBSCRIPTION_URL } from '@/platform/webUrls';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'My Subscriptions', id: '+HT8G4pr' },
  message: {
    defaultMessage:
      'Setup access to wine-related subscription content as well as other wine applications and services.',
    id: 'D/S1d9xw',
  },
  manage: { defaultMessage: 'Manage Subscriptions', id: 'nmr0PpEP' },
});

export function ProReviewsHeader() {
  const { formatMessage } = useIntl();
  const { openUrl } = useLinking();
  return (
    <HeroCard
      buttons={
        <Button
          fullwidth
          icon="ArrowSquareOut"
          iconPosition="right"
          label={formatMessage(messages.manage)}
          onPress={() => void openUrl(SUBSCRIPTION_URL)}
        />
      }
      message={formatMessage(messages.message)}
      style={getIsTabletDevice() && { marginVertical: Spacing.base }}
      title={formatMessage(messages.title)}
    />
  );
}
