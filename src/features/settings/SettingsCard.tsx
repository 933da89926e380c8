import { Fragment, type ComponentProps } from 'react';
import { Divider } from 'react-native-paper';

import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { LinkListItem } from '@/design-system/cards/LinkListItem';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';

type SettingsRow = ComponentProps<typeof LinkListItem> & {
  label: string;
  /** Shows the icon for links out of the app. */
  opensWebPage?: boolean;
};

type SettingsCardProps = { title?: string; subtitle?: string; rows: readonly SettingsRow[] };

export const SettingsCard = ({ title, subtitle, rows }: SettingsCardProps) => (
  <Card>
    {title && <CardTitle subtitle={subtitle} title={title} />}
    {rows.map(({ opensWebPage, ...row }, index) => (
      <Fragment key={row.label}>
        {index > 0 && <Divider />}
        <LinkListItem rightIcon={opensWebPage && <QuorvelIcon name="ArrowSquareIn" size={18} />} {...row} />
      </Fragment>
    ))}
  </Card>
);
