import type { ComponentProps, ReactElement } from 'react';
import type { MessageDescriptor } from 'react-intl';

import type { MemberSummary } from '@/api/records/member';

import { FailedList } from '../../FailedList';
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

type Failure = { title: MessageDescriptor; message: MessageDescriptor };

type Props = ConnectionListProps & {
  ActionButton: ComponentProps<typeof PersonList>['ActionButton'];
  failure: Failure;
  /** Shown when there is nobody, whatever the member searches for. */
  emptyState: ReactElement;
};

/** One of the lists of a member's connections, or why there is none. */
export function ConnectionList({ members, loading, error, reload, query, ActionButton, failure, emptyState }: Props) {
  if (error) return <FailedList {...failure} icon="UsersThree" onRetry={reload} />;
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
