import { BottomSheetBackdrop, useBottomSheet, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { isConsumedBottle } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { testConsumptionNoteInput } from '@/constants/testIds';
import { Callout } from '@/design-system/callouts/Callout';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import { isBusy, useSending } from '@/design-system/forms/useSending';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { useDisabledFields } from '@/design-system/keyboard/useDisabledFields';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { FooterButton } from '@/design-system/sheets/footers/FooterButton';
import type { SheetOptions } from '@/design-system/sheets/Sheet';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useGoBack } from '@/navigation/opening/useGoBack';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { numbers, text, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useSheetOptions } from '@/navigation/sheets/useSheetOptions';
import { selectBottlesByIds } from '@/store/collection/bottlesSlice';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { useEditConsumedBottleNote } from './useEditConsumedBottleNote';

const messages = defineMessages({
  title: { id: 'LjRdyD61', defaultMessage: 'Private Consumption Note' },
  placeholder: {
    id: 'HE4eUvAG',
    defaultMessage:
      'Share who you might have consumed a bottle with, received as a gift from, the name of the restaurant, etc...',
  },
  notice: { id: 'wcGzM3us', defaultMessage: 'Private Consumption Notes are not public reviews.' },
  save: { id: 'jvo0vs3n', defaultMessage: 'Save' },
  saved: { id: 'JWcHi8Jj', defaultMessage: 'Saved private consumption note.' },
  notSaved: { id: 'HVsBOVZ1', defaultMessage: 'Unable to save private consumption note. Please try again.' },
});

const leaveTexts = defineMessages({
  title: { id: '41zpq3nB', defaultMessage: 'Discard changes?' },
  description: {
    id: '6nkMgtgB',
    defaultMessage: 'You have unsaved changes. Are you sure you want to discard them?',
  },
});

/** The bottle forms allow more: `NOTE_LENGTHS.CONSUMPTION`. */
const MAX_LENGTH = 255;
const SUCCESS_MS = 2000;
/** Keeps the longest word of the title in one piece on the narrowest phones. */
const MAX_TITLE_SCALE = 1.8;

const analyticsMeta = { screen_name: ROUTES.CONSUMPTION_NOTE_SHEET, category: CATEGORIES.CONSUME };

/** Ignores presses, which would close the sheet without confirmation. Hidden from keyboards and screen readers. */
const InertBackdrop = (props: BottomSheetBackdropProps) => (
  <BottomSheetBackdrop
    {...props}
    accessibilityLabel=""
    accessibilityRole="none"
    accessible={false}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    pressBehavior="none"
  />
);

const sheetOptions: SheetOptions = {
  backdropComponent: InertBackdrop,
  enablePanDownToClose: false,
  handleIndicatorStyle: { display: 'none' },
};

const routeParams = {
  wineId: integer,
  iBottles: withDefault(numbers, []),
  consumptionNote: withDefault(text, ''),
};

function ConsumptionNote({ wineId, iBottles, consumptionNote }: ReadParams<typeof routeParams>) {
  const styles = getStyles(useCustomTheme());
  const inset = useColumnInset();
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { sendOutcome } = useSnackbar();
  const { close } = useBottomSheet();
  const goBack = useGoBack();
  const routeName = useAppPathName();
  const { editConsumedBottleNote } = useEditConsumedBottleNote();
  // The `consumptionNote` param may be older than the last save.
  const bottle = useAppSelector((state) => selectBottlesByIds(state, iBottles).find(isConsumedBottle));
  const [start] = useState(() => decodeHtmlEntities(bottle ? (bottle.ConsumptionNote ?? '') : consumptionNote));
  // Bottles that were drunk together share one note.
  const draft = useSavedDraft<string>('consumptionNote', iBottles[0] ?? wineId);
  const [note, setNote] = useState(draft.restored ?? start);
  const { status, send } = useSending({ draft, leave: (saved) => (saved ? goBack() : close()) });
  const disabledFields = useDisabledFields(isBusy(status));
  const [options] = useState(() => ({ ...sheetOptions, title: formatMessage(messages.title) }));
  useSheetOptions(options);

  const leave = useConfirmLeaving({
    texts: leaveTexts,
    hasDraft: () => note !== start,
    status,
    discard: draft.discard,
    leave: (target?: 'wholeSheet') => (target ? close() : goBack()),
  });

  const write = (text: string) => {
    setNote(text);
    if (text === start) draft.discard();
    else draft.save(text);
  };

  const save = () => {
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      ...analyticsMeta,
      action: ACTIONS.PRESS,
      entity: ENTITY.PRIMARY_ACTION,
    });
    void send({
      request: () => editConsumedBottleNote({ wineId, consumptionNote: note.trim(), iBottles }),
      onSent(saved) {
        if (!saved) return;
        sendOutcome({ position: 'top', type: 'success', message: formatMessage(messages.saved), timeout: SUCCESS_MS });
      },
      onFailed: () => sendOutcome({ type: 'error', message: formatMessage(messages.notSaved) }),
    });
  };

  return (
    <KeyboardDismiss style={styles.sheet}>
      <BottomSheetScreenHeader
        analyticsMeta={analyticsMeta}
        maxFontSizeMultiplier={MAX_TITLE_SCALE}
        onPressBack={() => leave()}
        onPressClose={() => leave('wholeSheet')}
        showBackButton
        style={inset}
        title={formatMessage(messages.title)}
      />
      <SheetScrollView contentContainerStyle={[styles.content, inset]}>
        <View {...disabledFields} style={styles.column}>
          <InputWithLabel
            analyticsMeta={{ component_name: 'private consumption note text input' }}
            blurOnSubmit={false}
            maxLength={MAX_LENGTH}
            onChangeText={write}
            placeholder={formatMessage(messages.placeholder)}
            routeName={routeName}
            testID={testConsumptionNoteInput}
            value={note}
          />
          <Callout variant="muted">{formatMessage(messages.notice)}</Callout>
        </View>
      </SheetScrollView>
      <FooterButton
        disabled={(note === start && status === 'idle') || note.length > MAX_LENGTH}
        label={formatMessage(messages.save)}
        loading={isBusy(status)}
        onPress={save}
        style={inset}
      />
    </KeyboardDismiss>
  );
}

export const ConsumptionNoteSheet = withConfirmationModal(withRouteParams(routeParams, ConsumptionNote));

const getStyles = themed(({ colors, spacing }) => ({
  sheet: { backgroundColor: colors.surface, flex: 1 },
  content: { paddingVertical: spacing.large },
  column: { gap: spacing.large },
}));
