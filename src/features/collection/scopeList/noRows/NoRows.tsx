import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { selectBottlesStatus } from '@/store/collection/cellarSelectors';

import { EmptyScope } from './EmptyScope';
import { FailedScope } from './FailedScope';

const messages = defineMessages({
  title: { defaultMessage: 'No Results', id: 'k8bltk3T' },
  message: {
    defaultMessage:
      "We couldn't find a match in this collection. Try expanding your search to find what you're looking for.",
    id: 'UbGTxLdu',
  },
});

type NoRowsProps = {
  /** The bottles have loaded, and their rows are about to render. */
  areRowsPending: boolean;
  isNarrowed: boolean;
};

export function NoRows({ areRowsPending, isNarrowed }: NoRowsProps) {
  const { formatMessage } = useIntl();
  const status = useAppSelector(selectBottlesStatus);

  if (status === 'loading' || (areRowsPending && !isNarrowed)) return <LoadingSpinner />;
  if (status === 'failed') return <FailedScope />;
  if (!isNarrowed) return <EmptyScope />;
  return (
    <EmptyScreen
      icon="CollectionPurchased"
      isSearchResult
      message={formatMessage(messages.message)}
      title={formatMessage(messages.title)}
    />
  );
}
