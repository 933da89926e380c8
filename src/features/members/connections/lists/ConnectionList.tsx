import type { ComponentProps, ReactElement } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import type { MemberSummary } from '@/api/records/member';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';

import { NoResultsSocialScreen } from '../../NoResultsSocialScreen';
import { PersonList } from './PersonList';

/** What each of the lists is given by its tab. */
export type ConnectionListProps = {
  members: readonly MemberSummary[];
  loading: boolean;
  error: boolean;
  reload: () => void;
  /** What names are searched for. */
  query: string;
};

type Props = ConnectionListProps & {
  ActionButton: ComponentProps<typeof PersonList>['ActionButton'];
  /** Says that the list could not be fetched. */
  failure: MessageDescriptor;
  /** Shown when there is nobody, whatever the member searches for. */
  emptyState: ReactElement;
};

/** One of the lists of a member's connections, or why there is none. */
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
