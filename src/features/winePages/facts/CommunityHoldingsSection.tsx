import { Fragment } from 'react';
import { useIntl } from 'react-intl';
import { Divider } from 'react-native-paper';

import type { Wine } from '@/api/records/wine';
import { LinkListItem } from '@/design-system/cards/LinkListItem';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { DefinitionSection } from './DefinitionSection';
import { useCommunityHoldingsCard } from './useCommunityHoldingsCard';

const messages = defineMessages({
  title: { defaultMessage: 'Community Holdings', id: 'PluRYsSH' },
  unknown: { defaultMessage: 'N/A', id: 'PW+sL4vF' },
});

const formatShare = (percentage: number) => ` (${percentage}%)`;

export function CommunityHoldingsSection({ wine }: { wine?: Wine }) {
  const { colors } = useCustomTheme();
  const { formatMessage, formatNumber } = useIntl();
  const lines = useCommunityHoldingsCard({ wine });
  return (
    <DefinitionSection title={formatMessage(messages.title)}>
      {lines.map(({ label, value, percentage }, index) => (
        <Fragment key={label}>
          {index > 0 && <Divider />}
          <LinkListItem
            label={
              <>
                {label}
                <Text color={colors.gray[500]}>{formatShare(percentage)}</Text>
              </>
            }
            right={wine?.CommunityHoldings ? formatNumber(value) : formatMessage(messages.unknown)}
          />
        </Fragment>
      ))}
    </DefinitionSection>
  );
}
