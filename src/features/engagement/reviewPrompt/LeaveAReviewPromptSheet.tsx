import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { LongRows } from '@/design-system/lists/longRows/LongRows';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useCloseScreens } from '@/navigation/opening/useCloseScreens';
import { useGoBack } from '@/navigation/opening/useGoBack';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { json, numbers } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { defineMessages } from '@/utils/defineMessages';

import { ReviewWineListItem } from './ReviewWineListItem';

const messages = defineMessages({ title: { defaultMessage: 'Add your thoughts...', id: 'SvD5Ey0Z' } });

const ROW_HEIGHT = 85;

type DrunkBottle = { iWine: number; iBottle: number };

const routeParams = { wineIds: numbers, bottles: json<(DrunkBottle | null)[]>(Array.isArray) };

function WinesToReview({ wineIds, bottles }: ReadParams<typeof routeParams>) {
  const styles = getStyles(useCustomTheme());
  const inset = useColumnInset();
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const closeScreens = useCloseScreens();
  const goBack = useGoBack();
  const title = formatMessage(messages.title);
  useScreenTitle(title);
  const { storeWhatDidYouThinkSheetProps, claimWhatDidYouThinkSheetProps } = useNonSerializablePropsContext();
  const propsStoreId = useRef<string>(undefined);
  // Removes the stored props if the next sheet closed before it claimed them.
  useRunOnReturnToScreen(() => void claimWhatDidYouThinkSheetProps(propsStoreId.current));

  const close = () => {
    track(EVENTS.PRESS_CLOSE, {
      screen_name: ROUTES.LEAVE_A_REVIEW_PROMPT_SHEET,
      action: ACTIONS.PRESS,
      component_name: ROUTES.LEAVE_A_REVIEW_PROMPT_SHEET,
      label: 'X',
    });
    goBack();
  };

  /** Closes the wine's sheet. Removes a reviewed wine from the list, and also closes this sheet after the last one. */
  const returnFrom = (wine: number, isReviewed: boolean) => {
    if (!isReviewed) return openRoute(ROUTES.LEAVE_A_REVIEW_PROMPT_SHEET, undefined, 'dismissTo');
    const wineIdsLeft = wineIds.filter((iWine) => iWine !== wine);
    if (!wineIdsLeft.length) return closeScreens(2);
    openRoute(ROUTES.LEAVE_A_REVIEW_PROMPT_SHEET, {
      wineIds: JSON.stringify(wineIdsLeft),
      bottles: JSON.stringify(bottles.filter((bottle) => bottle?.iWine !== wine)),
    });
  };

  const review = (wine: number) => {
    propsStoreId.current = storeWhatDidYouThinkSheetProps({
      handleNavigateBack: (isReviewed) => returnFrom(wine, isReviewed),
    });
    const iBottles = bottles.flatMap((bottle) => (bottle?.iWine === wine ? bottle.iBottle : []));
    openRoute(ROUTES.WHAT_DID_YOU_THINK_SHEET, {
      wineId: String(wine),
      iBottles: iBottles.join(','),
      propsStoreId: propsStoreId.current,
    });
  };

  return (
    <View style={styles.sheet}>
      <BottomSheetScreenHeader onPressClose={close} style={inset} title={title} />
      <SheetScrollView contentContainerStyle={inset} hasBottomInset>
        <LongRows
          estimatedRowHeight={ROW_HEIGHT}
          renderRow={(iWine, index) => (
            <ReviewWineListItem
              iWine={iWine}
              key={`${iWine} ${index}`}
              onPressReview={() => review(iWine)}
              style={index === wineIds.length - 1 && styles.last}
            />
          )}
          rows={wineIds}
        />
      </SheetScrollView>
    </View>
  );
}

/** Lists the wines that were just drunk, for the member to review. */
export const LeaveAReviewPromptSheet = withRouteParams(routeParams, WinesToReview);

const getStyles = themed(({ colors }) => ({
  sheet: { backgroundColor: colors.surface, flex: 1 },
  last: { borderBottomWidth: 0 },
}));
