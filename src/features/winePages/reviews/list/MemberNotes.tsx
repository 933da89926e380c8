import { useCallback } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { WineReview } from '@/api/records/note';
import { ON_END_REACHED_THRESHOLD } from '@/constants/interaction';
import { testTastingNoteCard } from '@/constants/testIds';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

import { useMoreNotes } from '../useNotes';
import { FailedNotes } from './FailedNotes';
import LeaveAReviewCard from './LeaveAReviewCard';
import { listMessages } from './listMessages';
import { ReviewRows } from './ReviewRows';
import { useListedNotes } from './useListedNotes';

const getKey = ({ iNote }: WineReview) => String(iNote);

export function MemberNotes({ iWine, scrolls }: { iWine: number; scrolls: boolean }) {
  const { formatMessage } = useIntl();
  const { notes, myId, isLoading, hasFailed, isOutdated } = useListedNotes(iWine);
  const { onEndReached, tryAgain } = useMoreNotes(iWine);

  const renderItem = useCallback(
    ({ item }: { item: WineReview }) => (
      <ReviewCard
        fullwidth
        isAuthor={!!myId && item.iUser === myId}
        note={item}
        testID={testTastingNoteCard}
        wineId={iWine}
      />
    ),
    [iWine, myId],
  );

  const getFooter = () => {
    if (isLoading) {
      return (
        <View style={notes.length > 0 && styles.next}>
          <LoadingSpinner size={notes.length ? 'card' : 'page'} />
        </View>
      );
    }
    if (hasFailed && !notes.length) return <FailedLoad onRetry={tryAgain} title={formatMessage(listMessages.failed)} />;
    return (
      <>
        {hasFailed && !isOutdated && <FailedNotes isOutdated={false} onRetry={tryAgain} />}
        <LeaveAReviewCard />
      </>
    );
  };

  return (
    <ReviewRows
      footer={getFooter()}
      getKey={getKey}
      header={isOutdated && notes.length > 0 && <FailedNotes isOutdated onRetry={tryAgain} />}
      onEndReached={onEndReached}
      onEndReachedThreshold={ON_END_REACHED_THRESHOLD}
      renderItem={renderItem}
      rows={notes}
      scrolls={scrolls}
    />
  );
}

const styles = StyleSheet.create({
  // As high as the error and the card, so that the end of the list doesn't move once the device is online again.
  next: { minHeight: 300 },
});
