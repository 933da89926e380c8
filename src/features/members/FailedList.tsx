import { useIntl, type MessageDescriptor } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';

type FailedListProps = { icon: string; title: MessageDescriptor; message: MessageDescriptor; onRetry: () => void };

/** Stands in place of what could not be fetched. */
export function FailedList({ icon, title, message, onRetry }: FailedListProps) {
  const { formatMessage } = useIntl();
  return <FailedLoad icon={icon} message={formatMessage(message)} onRetry={onRetry} title={formatMessage(title)} />;
}
