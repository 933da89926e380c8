import { Fragment } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { Divider } from 'react-native-paper';

import { Callout } from '@/design-system/callouts/Callout';
import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { LinkListItem } from '@/design-system/cards/LinkListItem';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';

import { profileMessages as messages } from './profileMessages';

export type ProfileScope = 'cellar' | 'pending' | 'consumed';

type CollectionCardProps = {
  /** A count is undefined if the member hides it, or until it has loaded. */
  cellarCount?: number;
  pendingCount?: number;
  consumedCount?: number;
  canBrowseCellar: boolean;
  restrictedAccessMessage: string;
  goToCellarScope?: (scope: ProfileScope) => void;
};

export function CollectionCard({
  cellarCount,
  pendingCount,
  consumedCount,
  canBrowseCellar,
  restrictedAccessMessage,
  goToCellarScope,
}: CollectionCardProps) {
  const { formatMessage, formatNumber } = useIntl();
  const ownedCount = cellarCount === undefined || pendingCount === undefined ? undefined : cellarCount + pendingCount;
  const rows = [
    { scope: 'cellar', label: messages.inCellar, count: ownedCount },
    { scope: 'pending', label: messages.pendingDelivery, count: pendingCount },
    { scope: 'consumed', label: messages.consumed, count: consumedCount },
  ] as const;
  return (
    <Card>
      <CardTitle title={formatMessage(messages.collection)} />
      {!canBrowseCellar && <Callout variant="info">{restrictedAccessMessage}</Callout>}
      <View>
        {rows.map(({ scope, label, count }, index) => (
          <Fragment key={scope}>
            {index > 0 && <Divider />}
            {canBrowseCellar ? (
              <LinkListItem
                label={formatMessage(label)}
                onPress={goToCellarScope && (() => goToCellarScope(scope))}
                right={count === undefined ? undefined : formatNumber(count)}
              />
            ) : (
              <LinkListItem label={formatMessage(label)} rightIcon={<QuorvelIcon name="Lock" size={18} />} />
            )}
          </Fragment>
        ))}
      </View>
    </Card>
  );
}
