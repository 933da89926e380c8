import type { Meta, StoryObj } from '@storybook/react-native';

import { Button } from '@/design-system/buttons/Button';
import { useConfirmationModal, withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Dialogs' };

export default meta;

const Openers = withConfirmationModal(function Openers() {
  const { openModal, closeModal } = useConfirmationModal();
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
      </Section>
    </Page>
  );
});

export const Dialogs: StoryObj = { render: () => <Openers /> };
