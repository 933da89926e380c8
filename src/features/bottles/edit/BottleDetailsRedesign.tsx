import { useCallback, useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { CATEGORIES } from '@/constants/analytics';
import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { numbers, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { selectBottlesByIds } from '@/store/collection/bottlesSlice';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useDiscardOnClose } from '@/store/drafts/useDiscardOnClose';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { useBottleItemMenuAction } from '@/widgets/bottles/menu/useBottleItemMenuAction';
import { useNavigateToConsumeBottles } from '@/widgets/bottles/useNavigateToConsumeBottles';
import { WineContextCard } from '@/widgets/wine/cards/WineContextCard';
import { useAnimatedScreenHeader } from '@/widgets/wine/useAnimatedScreenHeader';
import { useWine } from '@/widgets/wine/useWine';

import { bottlesMessages } from '../bottlesMessages';
import { BottlesPlaceholder, type RenderWine } from '../BottlesPlaceholder';
import { WhenBottlesLoaded } from '../WhenBottlesLoaded';
import { EditFormContent } from './EditFormContent';
import { ReadOnlyContent } from './ReadOnlyContent';
import { useBottleDetailsLabelValues } from './useBottleDetailsLabelValues';
import { useEditBottlesForm } from './useEditBottlesForm';

const messages = defineMessages({
  title: { defaultMessage: 'Bottle Details', id: '7NY1feBO' },
  addReview: { defaultMessage: 'Add Review', id: '0Qsp8zqD' },
  edit: { defaultMessage: 'Edit...', id: 'WE56I+tR' },
});

const MENU_LABEL = 'more options';

const renderWine: RenderWine = (card) => <WineContextCard {...card} />;

type BottlesOfScreen = { wineId: number; bottleIds: number[]; opened: readonly Bottle[] };

function BottleDetails({ wineId, bottleIds, opened }: BottlesOfScreen) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const { navigateToConsumeBottles } = useNavigateToConsumeBottles();
  const { card } = useWine({ iWine: wineId });
  const stored = useAppSelector((state) => selectBottlesByIds(state, bottleIds));
  const bottles = stored.length ? stored : opened;
  const bottleState = (bottles[0]?.BottleState ?? BottleState.IN_MY_CELLAR) as BottleState;
  const values = useBottleDetailsLabelValues(bottles);

  const [isEditing, setIsEditing] = useState(false);
  const edit = useEditBottlesForm({ wineId, bottles, onSuccess: () => setIsEditing(false) });
  // The screen stays open after a save.
  const sending = isEditing && edit.sending !== 'sent' ? edit.sending : 'idle';
  useDiscardOnClose({ discard: edit.discard }, sending === 'sending' || !isEditing);
  const startToEdit = () => {
    // After a lost response, the form has the changes to send again.
    if (edit.sending !== 'unclear') edit.updateFormValuesToBottleData(bottles);
    setIsEditing(true);
  };

  const [isDeleted, setIsDeleted] = useState(false);
  const closeDeleted = () => {
    setIsDeleted(true);
    goBack();
  };
  const showMenu = useMenuButton({ wineId, bottles, bottleState, onDeleteSuccess: closeDeleted });
  const { handleScroll } = useAnimatedScreenHeader({
    title: formatMessage(messages.title),
    animatedText: card.wineName ? `${values.bottleSizeLabel} • ${values.iBottleLabel}` : '',
    rightActions: isEditing ? undefined : showMenu,
  });

  const isConsumed = bottleState === BottleState.CONSUMED;
  const act = () =>
    isConsumed
      ? openRoute(ROUTES.ADD_TASTING_NOTE, { wineId: String(wineId) })
      : navigateToConsumeBottles({ iWine: wineId, iBottles: bottles.map(({ iBottle }) => iBottle) });
  const actionText = formatMessage(isConsumed ? messages.addReview : bottlesMessages.consume);

  // Bottles that are deleted here stay visible until the screen closes.
  if (!stored.length && !isDeleted) return <BottlesPlaceholder renderWine={renderWine} wineId={wineId} />;
  return (
    <ScrollableStickyForm
      containerButtonStyle={styles.buttons}
      buttonText={isEditing ? formatMessage(formMessages.save) : actionText}
      disabled={isEditing && !edit.satisfiesRules}
      loading={edit.isLoading}
      onScroll={handleScroll}
      onSubmit={isEditing ? edit.submit : act}
      scrollEventThrottle={16}
      scrollViewContentStyle={[formStyles.screenContainer, styles.content]}
      secondarySubmitButtonProps={
        isEditing
          ? undefined
          : {
              contentStyle: styles.secondaryContent,
              fullwidth: true,
              label: formatMessage(messages.edit),
              loading: edit.isLoading,
              mode: 'outlined',
              onPress: startToEdit,
            }
      }
      status={sending}
      // Without fields, the scroll view itself must be focusable for the keyboard to scroll it.
      tabIndex={isEditing ? undefined : 0}
    >
      <View style={formStyles.formContainer}>
        {renderWine(card, wineId)}
        {isEditing ? (
          <EditFormContent edit={edit} values={values} wineId={wineId} />
        ) : (
          <ReadOnlyContent bottleState={bottleState} values={values} />
        )}
      </View>
    </ScrollableStickyForm>
  );
}

type BottlesOfMenu = {
  wineId: number;
  bottles: readonly Bottle[];
  bottleState: BottleState;
  onDeleteSuccess: () => void;
};

/** Returns the header's menu button, which keeps its identity when the bottles change. */
function useMenuButton({ wineId, bottles, ...rest }: BottlesOfMenu) {
  const { openActionMenu } = useBottleItemMenuAction({
    iWine: wineId,
    iBottles: bottles.map(({ iBottle }) => iBottle),
    ...rest,
    analyticsMeta: {
      screen_name: ROUTES.BOTTLE_DETAILS_REDESIGN,
      category: CATEGORIES.MY_BOTTLES,
      component_name: 'BottleDetailsMenuAction',
      label: 'press more options on bottle details menu action header',
    },
  });
  return useCallback(
    () => (
      <ScreenHeaderAction
        accessibilityLabel={MENU_LABEL}
        icon="DotsThree"
        isTrailing
        onPress={openActionMenu}
        variant="icon"
      />
    ),
    [openActionMenu],
  );
}

const BottleDetailsWithDialogs = withConfirmationModal(BottleDetails);

export const BottleDetailsRedesign = withRouteParams(
  { wineId: integer, bottleIds: withDefault(numbers, []) },
  ({ wineId, bottleIds }) => (
    // Resets the screen for other bottles.
    <WhenBottlesLoaded
      key={`${wineId} ${bottleIds.join()}`}
      bottleIds={bottleIds}
      renderWine={renderWine}
      wineId={wineId}
    >
      {(bottles) => <BottleDetailsWithDialogs bottleIds={bottleIds} opened={bottles} wineId={wineId} />}
    </WhenBottlesLoaded>
  ),
);

const getStyles = themed(({ colors, spacing }) => ({
  buttons: { gap: spacing.large },
  secondaryContent: { justifyContent: 'center' },
  content: { backgroundColor: colors.background },
}));
