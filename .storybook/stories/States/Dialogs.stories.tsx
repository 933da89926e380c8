import type { BottomSheetFooterProps } from '@gorhom/bottom-sheet';
import type { Meta, StoryObj } from '@storybook/react-native';

import { Button } from '@/design-system/buttons/Button';
import { useConfirmationModal, withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { BottomSheetFooterButton } from '@/design-system/sheets/footers/BottomSheetFooterButton';
import { FooterButton } from '@/design-system/sheets/footers/FooterButton';
import { KeyboardAwareBottomSheetFooter } from '@/design-system/sheets/footers/KeyboardAwareBottomSheetFooter';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { LightTheme } from '@/design-system/theme/LightTheme';
import { useSnackbar } from '@/store/messages/useSnackbar';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Dialogs' };

export default meta;

const vintages = Array.from({ length: 30 }, (_, index) => 2024 - index).map((value) => ({
  label: String(value),
  value,
}));

/** Keeps the last rows above the footer. */
const aboveFooter = { paddingBottom: 100 };

const FooterAboveKeyboard = (props: BottomSheetFooterProps) => (
  <KeyboardAwareBottomSheetFooter bottomsheetFooterProps={props} buttonProps={{ label: 'Done' }} />
);

const Openers = withConfirmationModal(function Openers() {
  const { openModal, closeModal } = useConfirmationModal();
  const { open: openMenu } = useSelectSheet({
    type: 'ActionMenu',
    title: 'Bottle',
    options: [
      { label: 'Edit', icon: 'NotePencil' },
      { label: 'Relocate', icon: 'Swap' },
      { label: 'Delete', icon: 'Trash', color: LightTheme.colors.error, iconColor: LightTheme.colors.error },
    ],
  });
  const { open: openLongList } = useSelectSheet({ title: 'Vintage', options: vintages, selectedValue: 2004 });
  const { open: openListWithButton } = useSelectSheet({
    title: 'Vintage',
    options: vintages,
    closeSheet: false,
    customContainerStyle: aboveFooter,
    footerComponent: BottomSheetFooterButton,
  });
  const { open: openSearch } = useSelectSheet({
    type: 'SelectListAndTextInput',
    title: 'Vintage',
    options: vintages,
    closeSheet: false,
    customContainerStyle: aboveFooter,
    footerComponent: FooterAboveKeyboard,
  });
  const { sendMessage } = useSnackbar();
  return (
    <Page>
      <Section title="Confirmation">
        <Button
          label="Ask"
          onPress={() =>
            openModal({
              title: 'Delete Review?',
              description: 'This can’t be undone.',
              confirmLabel: 'Delete',
              onConfirm: closeModal,
              onCancel: closeModal,
            })
          }
        />
        <Button
          label="Tell"
          onPress={() =>
            openModal({
              title: 'Check your email',
              description: 'We have sent you a link to choose a new password.',
              onConfirm: () => new Promise((resolve) => setTimeout(resolve, 2000)).then(closeModal),
              onPressClose: closeModal,
            })
          }
        />
        <Button
          label="Warn"
          onPress={() =>
            openModal({
              title: 'Remove Bottles?',
              confirmLabel: 'No, Go Back',
              onConfirm: closeModal,
              cancelLabel: 'Yes, Remove Bottles',
              onCancel: () => new Promise((resolve) => setTimeout(resolve, 2000)).then(closeModal),
            })
          }
        />
      </Section>
      <Section title="Sheets">
        <Button label="Open an action menu" mode="outlined" onPress={openMenu} />
        <Button label="Open a long list" mode="outlined" onPress={openLongList} />
        <Button label="Open a list with a button below" mode="outlined" onPress={openListWithButton} />
        <Button label="Open a list with a button above the keyboard" mode="outlined" onPress={openSearch} />
      </Section>
      <Section title="Below a screen in a sheet">
        <FooterButton label="Save" />
      </Section>
      <Section title="Snackbars">
        <Button
          label="Report a success"
          onPress={() => sendMessage({ type: 'success', message: 'Your bottles were added.' })}
          variant="secondary"
        />
        <Button
          label="Report a failure"
          onPress={() =>
            sendMessage({
              type: 'error',
              message: 'Unable to save. Check your connection, then try again or leave it for later.',
              position: 'top',
              action2: { text: 'Retry', event: () => {} },
            })
          }
          variant="secondary"
        />
      </Section>
    </Page>
  );
});

export const Dialogs: StoryObj = { render: () => <Openers /> };
