import { memo, useState } from 'react';
import { useIntl } from 'react-intl';
import { SectionList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { BottleState } from '@/constants/bottles';
import { testMyBottlesFlowButton, testMyBottlesScreen } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { Modal } from '@/design-system/dialogs/Modal';
import { formStyles } from '@/design-system/forms/formStyles';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { text, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { defineMessages } from '@/utils/defineMessages';
import { WineData } from '@/widgets/wine/cards/WineData';
import { mergeLoadStates } from '@/widgets/wine/mergeLoadStates';
import { useWine } from '@/widgets/wine/useWine';

import { bottlesMessages } from '../bottlesMessages';
import { NoBottles } from '../NoBottles';
import { BottleListItem } from '../selection/BottleListItem';
import { BottleListSectionHeader } from './BottleListSectionHeader';
import { toFlow, type Flow } from './flows';
import { useStartFlow } from './useStartFlow';
import { useWinePurchases } from './useWinePurchases';

const messages = defineMessages({
  updateSelections: { defaultMessage: 'Update Selections', id: 'uxFqgSdr' },
  oneStateOnly: {
    defaultMessage:
      'You may only edit multiple bottles with the same cellar status. Please update your current selections.',
    id: '5Vx23JWV',
  },
  gotIt: { defaultMessage: 'Got it', id: 'NYTGIbSN' },
});

const BUTTON_TEXTS = {
  edit: bottlesMessages.edit,
  'accept delivery': bottlesMessages.acceptDelivery,
  consume: bottlesMessages.consume,
  relocate: bottlesMessages.relocate,
  undrink: bottlesMessages.undrink,
};

type BottleRowProps = {
  bottle: Bottle;
  index: number;
  isSelected: boolean;
  onToggle: (iBottle: number) => void;
};

/** Memoized, so that selecting one bottle doesn't re-render all rows. */
const BottleRow = memo(function BottleRow({ bottle, index, isSelected, onToggle }: BottleRowProps) {
  return (
    <BottleListItem
      bottle={{
        iBottle: bottle.iBottle,
        bottleState: bottle.BottleState as BottleState,
        barcode: bottle.Barcode ?? '',
        size: bottle.Size ?? '',
        location: bottle.Location,
        bin: bottle.Bin,
        bottleNote: bottle.BottleNote,
        consumptionNote: bottle.ConsumptionNote,
      }}
      onSelect={() => onToggle(bottle.iBottle)}
      selected={isSelected}
      shouldShowBottleStateInfo
      testID={`bottle-${bottle.BottleState}-${index}-input`}
    />
  );
});

/** Bottles that leave the list are deselected, and remain deselected if they return. */
function useSelection(listed: readonly Bottle[]) {
  const [chosen, setChosen] = useState<ReadonlySet<number>>(new Set());
  const selected = listed.filter(({ iBottle }) => chosen.has(iBottle));
  if (selected.length < chosen.size) setChosen(new Set(selected.map(({ iBottle }) => iBottle)));

  const toggle = (iBottle: number) =>
    setChosen((before) => {
      const after = new Set(before);
      if (!after.delete(iBottle)) after.add(iBottle);
      return after;
    });
  return { chosen, selected, toggle };
}

type MyBottlesListProps = { wineId: number; flow: Flow };

function MyBottlesList({ wineId, flow }: MyBottlesListProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const { card } = useWine({ iWine: wineId });
  const { isLoading, hasFailed, purchaseList, retry } = useWinePurchases(wineId, flow);
  const loadState = mergeLoadStates(card.loadState, { isLoading, hasFailed, retry });
  const { chosen, selected, toggle } = useSelection(purchaseList.flatMap(({ data }) => data));
  const [isMixed, setIsMixed] = useState(false);
  const startFlow = useStartFlow(wineId, flow);

  const press = () => {
    if (new Set(selected.map(({ BottleState }) => BottleState)).size > 1) setIsMixed(true);
    else startFlow(selected);
  };

  const renderEmpty = () => {
    if (!isLoading) return <NoBottles hasFailed={hasFailed} onRetry={loadState.retry} />;
    return loadState.hidesSpinner ? null : <LoadingSpinner />;
  };

  return (
    <View style={formStyles.background} testID={testMyBottlesScreen}>
      <SectionList
        contentContainerStyle={[containerStyles.maxWidthContainer, formStyles.belowHeader]}
        extraData={chosen}
        keyExtractor={({ iBottle }) => String(iBottle)}
        ListEmptyComponent={renderEmpty()}
        ListHeaderComponent={
          loadState.showsWine ? <WineData {...card} fullwidth iWine={wineId} pressable style={styles.wine} /> : null
        }
        renderItem={({ item, index }) => (
          <BottleRow bottle={item} index={index} isSelected={chosen.has(item.iBottle)} onToggle={toggle} />
        )}
        renderSectionHeader={({ section }) => <BottleListSectionHeader purchase={section.purchase} />}
        sections={isLoading ? [] : purchaseList}
        stickySectionHeadersEnabled={false}
      />
      <View style={[styles.footer, { paddingBottom: bottom || theme.spacing.large }]}>
        <Button
          disabled={isLoading || (!selected.length && flow !== 'consume')}
          label={formatMessage(BUTTON_TEXTS[flow])}
          onPress={press}
          style={containerStyles.maxWidthContainer}
          testID={testMyBottlesFlowButton(flow)}
        />
      </View>
      <Modal
        buttons={[{ label: formatMessage(messages.gotIt), onPress: () => setIsMixed(false) }]}
        description={formatMessage(messages.oneStateOnly)}
        onLeave={() => setIsMixed(false)}
        title={formatMessage(messages.updateSelections)}
        visible={isMixed}
      />
    </View>
  );
}

const MyBottlesScreen = withConfirmationModal(MyBottlesList);

export const MyBottles = withRouteParams({ wineId: integer, flow: withDefault(text, 'edit') }, ({ wineId, flow }) => (
  // Resets the screen for another wine or flow.
  <MyBottlesScreen key={`${wineId} ${flow}`} flow={toFlow(flow)} wineId={wineId} />
));

const getStyles = themed(({ colors, spacing }) => ({
  // Aligned with the rows below.
  wine: { paddingLeft: spacing.large },
  footer: {
    backgroundColor: colors.white,
    borderTopColor: colors.gray[300],
    borderTopWidth: spacing.hairline,
    paddingHorizontal: spacing.large,
    paddingTop: spacing.large,
  },
}));
