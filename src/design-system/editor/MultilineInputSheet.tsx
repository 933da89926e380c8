import { useState } from 'react';
import { Keyboard, useWindowDimensions } from 'react-native';
import { useIntl } from 'react-intl';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MEDIUM_BOTTOM_SHEET_SNAPPOINT } from '@/constants/layout';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { defineMessages } from '@/utils/defineMessages';

import { useConfirmationModal, withConfirmationModal } from '../dialogs/ConfirmationModalProvider';
import { InputWithLabel } from '../inputs/InputWithLabel';
import { KeyboardInputAccessory } from '../keyboard/KeyboardInputAccessory';
import { BottomSheetScreenHeader } from '../sheets/BottomSheetScreenHeader';
import { getBottomSheetStyles } from '../sheets/getBottomSheetStyles';
import { ModalSheet, type ModalSheetProps } from '../sheets/ModalSheet';
import { SheetScrollView } from '../sheets/SheetScrollView';
import { useCentredMargin } from '../scaffolding/useCentredMargin';
import { useCustomTheme } from '../theme/useCustomTheme';
import { EditorFooter } from './EditorFooter';
import type { EditorRequest } from './InputBottomSheetContext';

const messages = defineMessages({
  discardTitle: { id: '41zpq3nB', defaultMessage: 'Discard changes?' },
  discardDescription: {
    id: '6nkMgtgB',
    defaultMessage: 'You have unsaved changes. Are you sure you want to discard them?',
  },
  finishEditing: { id: 'VFa224hk', defaultMessage: 'Finish Editing' },
  leave: { id: 'fnihsYMJ', defaultMessage: 'Leave' },
});

type MultilineInputSheetProps = EditorRequest & Pick<ModalSheetProps, 'leaving' | 'onExited'> & { close: () => void };

/** Returns the function that closes the editor: it asks before it discards changes. */
function useLeaveEditor(hasChanges: boolean, close: () => void) {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  return () => {
    Keyboard.dismiss();
    if (!hasChanges) {
      close();
      return;
    }
    openModal({
      title: formatMessage(messages.discardTitle),
      description: formatMessage(messages.discardDescription),
      confirmLabel: formatMessage(messages.finishEditing),
      cancelLabel: formatMessage(messages.leave),
      onConfirm: closeModal,
      onCancel: () => {
        closeModal();
        close();
      },
    });
  };
}

/** Height of header, field and button, without the inset below. */
const EDITOR_HEIGHT = 360;

/**
 * On short screens the usual snap point would cut the field off. At most half the height, to leave space for the
 * keyboard.
 */
function useSnapPoint() {
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const usual = (height * parseFloat(MEDIUM_BOTTOM_SHEET_SNAPPOINT)) / 100;
  const needed = EDITOR_HEIGHT + bottom;
  return usual < needed ? Math.min(needed, height / 2) : MEDIUM_BOTTOM_SHEET_SNAPPOINT;
}

function Editor({
  title,
  value = '',
  placeholder,
  maxLength,
  onChangeText,
  onBlur,
  submitLabel,
  testID,
  analyticsMeta,
  close,
  leaving,
  onExited,
}: MultilineInputSheetProps) {
  const sheetStyles = getBottomSheetStyles({ theme: useCustomTheme(), insets: useSafeAreaInsets() });
  const routeName = useAppPathName();
  const style = useCentredMargin();
  const [text, setText] = useState(value);
  const leave = useLeaveEditor(text !== value, close);
  const snapPoint = useSnapPoint();

  const save = () => {
    onChangeText?.(text);
    close();
  };

  return (
    <ModalSheet
      leaving={leaving}
      onExited={onExited}
      onLeave={leave}
      options={{ enablePanDownToClose: false, snapPoints: [snapPoint], style, title }}
    >
      <BottomSheetScreenHeader onPressClose={leave} title={title} />
      <SheetScrollView contentContainerStyle={sheetStyles.container}>
        <InputWithLabel
          analyticsMeta={analyticsMeta}
          keyboardAccessory={<KeyboardInputAccessory />}
          maxLength={maxLength}
          multiline
          onBlur={onBlur}
          onChangeText={setText}
          placeholder={placeholder}
          routeName={routeName}
          testID={testID}
          value={text}
        />
      </SheetScrollView>
      <EditorFooter label={submitLabel} onPress={save} />
    </ModalSheet>
  );
}

export const MultilineInputSheet = withConfirmationModal(Editor);
