import { useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { NOTE_LENGTHS } from '@/constants/notes';
import { testPrivateNoteInput, testPrivateNoteSubmitButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { isBusy, useSending } from '@/design-system/forms/useSending';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { ScrollableSticky } from '@/design-system/scaffolding/ScrollableSticky';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { savePrivateNoteThunk } from '@/store/wines/savePrivateNoteThunk';
import { defineMessages } from '@/utils/defineMessages';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

const messages = defineMessages({
  heading: { id: '0VutLdgL', defaultMessage: 'Private Note' },
  placeholder: { id: '9TL+MCY3', defaultMessage: 'You can enter one private note per wine.' },
  save: { id: 'jvo0vs3n', defaultMessage: 'Save' },
  saved: { id: '0f4Rxnt2', defaultMessage: 'Your private note has been updated' },
});

const leaveTexts = defineMessages({
  title: { id: 'y2ryya3i', defaultMessage: 'Finish Adding Your Note?' },
  description: { id: 'Rwtmp88/', defaultMessage: 'If you leave, then your note will not be saved.' },
});

function PrivateNoteScreen({ wineId }: { wineId: number }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sendOutcome } = useSnackbar();
  const routeName = useAppPathName();
  const goBack = useGoBack();
  const wineState = useWine({ iWine: wineId, shouldAlwaysFetch: true });
  const { wine } = wineState;
  const draft = useSavedDraft<string>('privateNote', wineId);
  // Ignores an empty draft, which remains after emptying the field and leaving: saving it would delete the note.
  const [input, setInput] = useState(draft.restored || undefined);
  const { status, send } = useSending({ draft, leave: goBack });

  const text = input ?? decodeHtmlEntities(wine?.MyPrivateNote) ?? '';
  const leave = useConfirmLeaving({
    texts: leaveTexts,
    hasDraft: () => !!text,
    status,
    discard: draft.discard,
    leave: goBack,
  });
  useSetNavigationHeaderOptions({ headerProps: { onPressClose: leave } });

  const write = (changed: string) => {
    setInput(changed);
    draft.save(changed);
  };

  const save = () =>
    send({
      request: () => dispatch(savePrivateNoteThunk({ wineId, text })).unwrap(),
      onSent: () => sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.saved) }),
    });

  const renderField = () => (
    <ScreenSection isLast style={formStyles.section}>
      <FlexRow style={styles.heading}>
        <QuorvelIcon name="Note" size={24} />
        <Text accessibilityRole="header" variant="headlineSmall">
          {formatMessage(messages.heading)}
        </Text>
      </FlexRow>
      <InputWithLabel
        alwaysPassByValue
        maxLength={NOTE_LENGTHS.PRIVATE}
        onChangeText={write}
        placeholder={formatMessage(messages.placeholder)}
        routeName={routeName}
        testID={testPrivateNoteInput}
        value={text}
      />
    </ScreenSection>
  );

  const renderFooter = () => (
    <View style={containerStyles.maxWidthContainer}>
      <Button
        disabled={text.length > NOTE_LENGTHS.PRIVATE}
        label={formatMessage(messages.save)}
        loading={isBusy(status)}
        onPress={() => void save()}
        testID={testPrivateNoteSubmitButton}
      />
    </View>
  );

  return (
    <ScrollableSticky
      footerViewProps={{ style: styles.footer }}
      renderFooter={wine && renderFooter}
      scrollViewContentStyle={formStyles.screenContainer}
      submitting={isBusy(status)}
      renderMiddle={() => (
        <View style={[formStyles.formContainer, !wine && styles.withoutSections]}>
          <WineOfForm {...wineState} iWine={wineId} pressable />
          {wine ? renderField() : !wineState.card.loadState && <WinePlaceholder {...wineState} />}
        </View>
      )}
    />
  );
}

export const PrivateNote = withConfirmationModal(
  withRouteParams({ wineId: integer }, ({ wineId }) => <PrivateNoteScreen key={wineId} wineId={wineId} />),
);

const getStyles = themed(({ spacing }) => ({
  heading: { gap: spacing.base },
  footer: { paddingHorizontal: spacing.large },
  // The background is meant for the gaps between sections. Without them, it would end in the middle of the screen.
  withoutSections: { backgroundColor: 'transparent' },
}));
