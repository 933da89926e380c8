import type { ComponentProps, ReactElement } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import type { MemberSummary } from '@/api/records/member';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';

import { NoResultsSocialScreen } from '../../NoResultsSocialScreen';
import { PersonList } from './PersonList';

/** What each of the lists is given by its tab. */
export type ConnectionListProps = {
  members: readonly MemberSummary[];
  loading: boolean;
  error: boolean;
  /** What names are searched for. */
  query: string;
};

type Failure = { title: MessageDescriptor; message: MessageDescriptor };

type Props = ConnectionListProps & {
  ActionButton: ComponentProps<typeof PersonList>['ActionButton'];
  failure: Failure;
  /** Shown when there is nobody, whatever the member searches for. */
  emptyState: ReactElement;
};

/** One of the lists of a member's connections, or why there is none. */
export function ConnectionList({ members, loading, error, query, ActionButton, failure, emptyState }: Props) {
  const { formatMessage } = useIntl();
  if (error) {
    return (
      <EmptyScreen icon="UsersThree" message={formatMessage(failure.message)} title={formatMessage(failure.title)} />
    );
  }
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
