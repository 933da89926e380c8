import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectInsightsWines } from '@/store/assistant/aiSlice';
import { useAppSelector } from '@/store/store';

import { WineAccordion } from './WineAccordion';

type InsightsWinesProps = { scrollToTop: () => void };

/** The wines that the assistant finds similar. */
export function InsightsWines({ scrollToTop }: InsightsWinesProps) {
  const styles = getStyles(useCustomTheme());
  const wines = useAppSelector(selectInsightsWines);
  const showWines = useEffectEvent(() => {
    if (wines.length) scrollToTop();
  });
  useEffect(() => showWines(), [wines]);
  if (!wines.length) return null;
  return (
    <View style={styles.wines}>
      {wines.map((wine, index) => (
        <WineAccordion key={`${wine.iMasterFamily}-${index}`} idx={index} wine={wine} />
      ))}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({ wines: { gap: spacing.base } }));
