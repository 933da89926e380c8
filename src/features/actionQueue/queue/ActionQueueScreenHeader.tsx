import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { selectAllQueueItems } from '@/store/actionQueue/actionQueueSlice';
import { countQueuedBottles } from '@/store/actionQueue/countQueuedBottles';
import { useAppSelector } from '@/store/store';
import { BulkEditHeader } from '@/widgets/selection/BulkEditHeader';
import { useBottlesOfWinesText } from '@/widgets/selection/useBottlesOfWinesText';

type ActionQueueScreenHeaderProps = {
  title?: string;
  analyticsMeta?: AnalyticsMeta;
  /** Runs instead of going back. */
  onPressClose?: () => void;
};

/** Counts all queued bottles, to add and to consume. */
export function ActionQueueScreenHeader({ title, analyticsMeta, onPressClose }: ActionQueueScreenHeaderProps) {
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const goBack = useGoBack();
  const summary = useBottlesOfWinesText(countQueuedBottles(useAppSelector(selectAllQueueItems)));

  const close = () => {
    track(EVENTS.PRESS_CLOSE, {
      ...analyticsMeta,
      screen_name: screenName,
      component_name: 'ActionQueueScreenHeader',
      label: 'X',
    });
    (onPressClose ?? goBack)();
  };

  return <BulkEditHeader analyticsMeta={analyticsMeta} onPressClose={close} summary={summary} title={title} />;
}
