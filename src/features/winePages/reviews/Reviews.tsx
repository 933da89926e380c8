import { useFocusEffect } from 'expo-router';
import { useCallback, useMemo, useRef } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { useStore } from 'react-redux';

import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { useSetScreenHeader } from '@/design-system/headers/useSetScreenHeader';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { optional, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import type { RootState } from '@/store/store';
import { selectNotesScope, setFilters, type NotesScope } from '@/store/wines/winesSlice';
import { defineMessages } from '@/utils/defineMessages';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { TastingNotes } from './list/TastingNotes';
import { TastingNotesHeader } from './list/TastingNotesHeader';
import { useSortNotesSheet } from './list/useSortNotesSheet';

const messages = defineMessages({ sort: { defaultMessage: 'Sort reviews', id: 'YgbDV4zC' } });

/** All lists of reviews share one scope. Restores the one that this screen had when it lost the focus. */
function useScopeOnReturn() {
  const { dispatch, getState } = useStore<RootState>();
  const leftScope = useRef<NotesScope>(undefined);
  useFocusEffect(
    useCallback(() => {
      if (leftScope.current) dispatch(setFilters({ notes: { scope: leftScope.current } }));
      return () => {
        leftScope.current = selectNotesScope(getState());
      };
    }, [dispatch, getState]),
  );
}

function ReviewsScreen({ wineId, iReview }: { wineId: number; iReview?: number }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { open } = useSortNotesSheet(wineId);
  useScopeOnReturn();
  // Loads the counts and the professional reviews if the screen was opened by its URL.
  const { wine, ...fetch } = useWine({ iWine: wineId });

  const sortLabel = formatMessage(messages.sort);
  useSetScreenHeader(
    useMemo(
      () => ({
        hideBottomBar: true,
        rightActions: (
          <ScreenHeaderAction
            accessibilityLabel={sortLabel}
            icon="SortAscending"
            isTrailing
            onPress={open}
            variant="icon"
          />
        ),
        titleStyle: { textAlign: 'auto' },
      }),
      [open, sortLabel],
    ),
  );

  if (!wine && fetch.isNotFound) return <WinePlaceholder {...fetch} />;
  return (
    <View style={styles.screen}>
      <TastingNotesHeader />
      <TastingNotes iReview={iReview} isReviewDetailsScreen iWine={wineId} />
    </View>
  );
}

const ReviewsWithDialogs = withConfirmationModal(ReviewsScreen);

export const Reviews = withRouteParams({ wineId: integer, iReview: optional(integer) }, (params) => (
  // Resets the screen for another wine.
  <ReviewsWithDialogs key={params.wineId} {...params} />
));

const getStyles = themed(({ colors }) => ({ screen: { backgroundColor: colors.background, flex: 1 } }));
