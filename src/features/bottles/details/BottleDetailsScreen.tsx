import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { testBottleDetailsScreen } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { formStyles } from '@/design-system/forms/formStyles';
import { useSending } from '@/design-system/forms/useSending';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { ScrollableSticky } from '@/design-system/scaffolding/ScrollableSticky';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useCloseScreens } from '@/navigation/opening/useCloseScreens';
import { json, numbers, optional, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { useDeleteBottles } from '@/widgets/bottles/useDeleteBottles';
import { useNavigateToConsumeBottles } from '@/widgets/bottles/useNavigateToConsumeBottles';
import { useUndrinkBottles } from '@/widgets/bottles/useUndrinkBottles';
import { WineData } from '@/widgets/wine/cards/WineData';
import { useWine } from '@/widgets/wine/useWine';

import { bottlesMessages } from '../bottlesMessages';
import { BottlesPlaceholder, type RenderWine } from '../BottlesPlaceholder';
import { useBottlesByIds } from '../useBottlesByIds';
import { BottleActions } from './BottleActions';
import { BottleCards } from './BottleCards';

const messages = defineMessages({
  delete: { defaultMessage: 'Delete', id: 'K3r6DQW7' },
  deleteSuccess: {
    defaultMessage: 'You deleted {bottles, number} {bottles, plural, one {bottle} other {bottles}}.',
    id: 'wErvB6Nq',
  },
  deleteError: { defaultMessage: 'There was an error deleting your bottles.', id: '8ixernIp' },
});

type BottlesOfScreen = { wineId: number; bottleIds: number[]; note?: object };

function useBottleActions({ wineId, bottleIds }: BottlesOfScreen, bottles: readonly Bottle[]) {
  const { formatMessage } = useIntl();
  const navigation = useNavigation();
  const closeScreens = useCloseScreens();
  const runWhenFocused = useRunWhenFocused();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const { openConfirmUndrinkModal, undrinkBottles, closeModal } = useUndrinkBottles();
  const { send } = useSending({ leave: closeModal });
  const { openConfirmDelete, deleteBottles } = useDeleteBottles();
  const [deleted, setDeleted] = useState<readonly Bottle[]>();

  const undrink = () =>
    send({
      request: () => undrinkBottles(wineId, bottleIds),
      onFailed: () => sendSaveError(bottlesMessages.restoreError),
    });

  // The other screens of this stack show the same bottles.
  const leaveBottles = () => closeScreens((navigation.getState()?.index ?? 0) + 1);

  const remove = async () => {
    setDeleted(bottles);
    try {
      const bottleState = bottles[0]?.BottleState as BottleState;
      await deleteBottles({ bottleIds: bottles.map(({ iBottle }) => iBottle), bottleState, wineId });
      closeModal();
      const message = formatMessage(messages.deleteSuccess, { bottles: bottleIds.length });
      sendOutcome({ type: 'info', position: 'top', message });
      runWhenFocused(leaveBottles);
    } catch {
      setDeleted(undefined);
      sendSaveError(messages.deleteError);
    }
  };

  return {
    // Deleted bottles stay visible until the screen closes.
    shown: deleted ?? bottles,
    confirmUndrink: () => openConfirmUndrinkModal(bottles.length, undrink),
    confirmDelete: () => openConfirmDelete(bottles.length, remove),
  };
}

const renderWine: RenderWine = (card, iWine) => <WineData {...card} fullwidth iWine={iWine} pressable />;

function WineOfDetails({ wineId }: Pick<BottlesOfScreen, 'wineId'>) {
  const { card } = useWine({ iWine: wineId });
  return renderWine(card, wineId);
}

function BottleDetails({ wineId, bottleIds, note }: BottlesOfScreen) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const closeScreens = useCloseScreens();
  const { navigateToConsumeBottles } = useNavigateToConsumeBottles();
  const { bottles, ...loading } = useBottlesByIds({ wineId, bottleIds });
  const { shown, confirmUndrink, confirmDelete } = useBottleActions({ wineId, bottleIds }, bottles);

  const [first] = shown;
  if (!first) return <BottlesPlaceholder {...loading} renderWine={renderWine} wineId={wineId} />;

  const { BottleState: bottleState } = first;
  const edit = () =>
    openRoute(ROUTES.EDIT_BOTTLES, {
      wineId: String(wineId),
      bottleIds: bottleIds.join(','),
      bottleState: String(bottleState),
    });
  const consume = () => {
    closeScreens(1);
    navigateToConsumeBottles({ iWine: wineId, iBottles: bottleIds });
  };

  const content = (
    <View style={containerStyles.scrollContentContainer}>
      <WineOfDetails wineId={wineId} />
      <BottleActions
        bottleIds={bottleIds}
        bottleState={bottleState}
        note={note}
        onUndrink={confirmUndrink}
        wineId={wineId}
      />
      <BottleCards bottles={shown} />
      <FlexRow style={styles.buttons}>
        <Button label={formatMessage(bottlesMessages.edit)} mode="text" onPress={edit} />
        <Button label={formatMessage(messages.delete)} mode="text" onPress={confirmDelete} />
      </FlexRow>
    </View>
  );

  return bottleState === BottleState.IN_MY_CELLAR ? (
    <ScrollableStickyForm
      buttonText={formatMessage(bottlesMessages.consume)}
      onSubmit={consume}
      scrollViewContentStyle={formStyles.screenContainer}
      testID={testBottleDetailsScreen}
    >
      {content}
    </ScrollableStickyForm>
  ) : (
    <ScrollableSticky
      renderMiddle={() => content}
      scrollViewContentStyle={formStyles.screenContainer}
      testID={testBottleDetailsScreen}
    />
  );
}

const BottleDetailsWithDialogs = withConfirmationModal(BottleDetails);

export const BottleDetailsScreen = withRouteParams(
  { wineId: integer, bottleIds: withDefault(numbers, []), note: optional(json()) },
  ({ wineId, bottleIds, note }) => (
    // Resets the screen for other bottles.
    <BottleDetailsWithDialogs key={`${wineId} ${bottleIds.join()}`} bottleIds={bottleIds} note={note} wineId={wineId} />
  ),
);

const getStyles = themed(({ spacing }) => ({
  buttons: { justifyContent: 'space-around', paddingVertical: spacing.large, width: '100%' },
}));
