import { useIntl, type MessageDescriptor } from 'react-intl';

import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { CardListItem } from '@/design-system/lists/CardListItem';

export type BottleRow = [label: MessageDescriptor, value: string | undefined];

/** Omits rows without a value. */
export function BottleCard({ title, rows }: { title: MessageDescriptor; rows: BottleRow[] }) {
  const { formatMessage } = useIntl();
  return (
    <Card>
      <CardTitle title={formatMessage(title)} />
      {rows
        .filter(([, value]) => value)
        .map(([label, value], index) => (
          <CardListItem key={label.id} label={formatMessage(label)} value={value} withTopBorder={index > 0} />
        ))}
    </Card>
  );
}
