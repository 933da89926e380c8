import type { ComponentProps, ReactElement } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import type { MemberSummary } from '@/api/records/member';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';

import { NoResultsSocialScreen } from '../../NoResultsSocialScreen';
import { PersonList } from './PersonList';

export type ConnectionListProps = {
  members: readonly MemberSummary[];
  loading: boolean;
  error: boolean;
  reload: () => void;
  query: string;
};

type Props = ConnectionListProps & {
  ActionButton: ComponentProps<typeof PersonList>['ActionButton'];
  failure: MessageDescriptor;
  emptyState: ReactElement;
};

export function ConnectionList({ members, loading, error, reload, query, ActionButton, failure, emptyState }: Props) {
  const { formatMessage } = useIntl();
  if (error) return <FailedLoad icon="UsersThree" onRetry={reload} title={formatMessage(failure)} />;
  return (
    <PersonList
      ActionButton={ActionButton}
      data={members}
      isLoading={loading}
      query={query}
      ListEmptyComponent={query ? <NoResultsSocialScreen /> : emptyState}
    />
  );
}
