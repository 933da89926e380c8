import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { ProReview } from '@/api/records/wine';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { FLEX_STYLE } from '@/design-system/text/containerStyles';
import { browserProps } from '@/platform/browser/browserProps';
import { useReduceMotion } from '@/platform/reduceMotion';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectFetchWineStatus, selectSortNotesBy, selectWineById } from '@/store/wines/winesSlice';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { ProReviewsHeader } from '../pro/ProReviewsHeader';
import { useProReviews } from '../pro/useProReviews';
import { useWineIdOfRoute } from '../useWineIdOfRoute';
import { listMessages } from './listMessages';
import { ReviewRows } from './ReviewRows';

/** Reviews that members have entered may share an id. */
const getKey = (review: ProReview) => (review.fUserEntered ? JSON.stringify(review) : String(review.iProReview));

/** State of the automatic scroll to a review, which ends when the member scrolls. */
function createAutoScroll() {
  let isActive = true;
  let hasStarted = false;
  return {
    isActive: () => isActive,
    begin() {
      const isFirst = !hasStarted;
      hasStarted = true;
      return isFirst;
    },
    stop: () => {
      isActive = false;
    },
  };
}

type ProNotesProps = {
  /** The review to scroll to. */
  iReview?: number;
  scrolls: boolean;
};

export function ProNotes({ iReview, scrolls }: ProNotesProps) {
  const { sortedProReviews, renderItemProTastingNote } = useProReviews();
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const wineId = useWineIdOfRoute();
  const status = useAppSelector(selectFetchWineStatus);
  const hasWine = useAppSelector((state) => !!selectWineById(state, wineId));
  const list = useRef<FlashListRef<ProReview>>(null);
  const [autoScroll] = useState(createAutoScroll);
  const sortBy = useAppSelector(selectSortNotesBy);
  const [firstSortBy] = useState(sortBy);
  const isMotionReduced = useReduceMotion();

  const showReview = () => {
    const index = iReview ? sortedProReviews.findIndex(({ iProReview }) => iProReview === iReview) : -1;
    if (index < 0 || sortBy !== firstSortBy || !autoScroll.isActive()) return;
    // The review moves while the rows above it get their heights. Only the first scroll is animated: browsers give up
    // when one animation interrupts another.
    void list.current?.scrollToIndex({ animated: autoScroll.begin() && !isMotionReduced, index });
  };

  const getFooter = () => {
    if (status === 'loading') return <LoadingSpinner size={sortedProReviews.length ? 'card' : 'page'} />;
    if (hasWine || status !== 'failed') return false;
    const retry = () => void dispatch(fetchWineByIdThunk(wineId));
    return <FailedLoad onRetry={retry} title={formatMessage(listMessages.failed)} />;
  };

  const rows = (
    <ReviewRows
      footer={getFooter()}
      getKey={getKey}
      header={<ProReviewsHeader />}
      onContentSizeChange={showReview}
      onScrollBeginDrag={autoScroll.stop}
      ref={list}
      renderItem={renderItemProTastingNote}
      rows={sortedProReviews}
      scrolls={scrolls}
    />
  );
  if (!scrolls) return rows;
  return (
    // Wheels and keys scroll without a drag.
    <View style={FLEX_STYLE} {...browserProps({ onKeyDown: autoScroll.stop, onWheel: autoScroll.stop })}>
      {rows}
    </View>
  );
}
