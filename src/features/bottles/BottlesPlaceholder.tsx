import { noop } from 'es-toolkit/function/noop';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { formStyles } from '@/design-system/forms/formStyles';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { ScrollableSticky } from '@/design-system/scaffolding/ScrollableSticky';
import { containerStyles } from '@/design-system/text/containerStyles';
import type { WineCardFields } from '@/widgets/wine/cards/getWineCardFields';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { mergeLoadStates } from '@/widgets/wine/mergeLoadStates';
import { useWine } from '@/widgets/wine/useWine';

import { NoBottles } from './NoBottles';

export type RenderWine = (card: WineCardFields, iWine: number) => ReactNode;

const renderWineOfForm: RenderWine = (card, iWine) => <WineOfForm card={card} iWine={iWine} pressable />;

type BottlesPlaceholderProps = {
  wineId: number;
  /** Renders the wine as the loaded screen does, so that it doesn't jump. */
  renderWine?: RenderWine;
  isLoading?: boolean;
  hasFailed?: boolean;
  retry?: () => void;
};

/** Loading, error and empty states of screens that need bottles, with the wine on top. */
export function BottlesPlaceholder({
  wineId,
  renderWine = renderWineOfForm,
  isLoading = false,
  hasFailed = false,
  retry = noop,
}: BottlesPlaceholderProps) {
  const { card } = useWine({ iWine: wineId });
  const loadState = mergeLoadStates(card.loadState, { isLoading, hasFailed, retry });

  const renderRest = () => {
    if (!isLoading) return <NoBottles hasFailed={hasFailed} onRetry={loadState.retry} />;
    return loadState.hidesSpinner ? null : <LoadingSpinner />;
  };

  return (
    <ScrollableSticky
      renderMiddle={() => (
        <View style={containerStyles.scrollContentContainer}>
          {loadState.showsWine && renderWine(card, wineId)}
          {renderRest()}
        </View>
      )}
      scrollViewContentStyle={formStyles.screenContainer}
    />
  );
}
