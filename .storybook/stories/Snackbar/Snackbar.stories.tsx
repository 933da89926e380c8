import type { Meta, StoryObj } from '@storybook/react-native';

import { Snackbar as SnackbarComponent } from '@/design-system/snackbars/Snackbar';
import type { SnackbarMessage } from '@/store/messages/snackbarSlice';

import { headed, inApp } from '../../decorators';

const meta: Meta<Partial<SnackbarMessage>> = {
  title: 'Design System/Atoms/Snackbar',
  component: SnackbarComponent,
  args: {
    type: 'info',
    message: 'Some message text',
    position: 'bottom',
    action1: { name: 'Eye', text: '', event: () => console.log('pressed event 1') },
    action2: { name: 'Eye', text: '', event: () => console.log('pressed event 2') },
  },
  argTypes: { type: { control: 'radio', options: ['error', 'info'] } },
  parameters: { controls: { exclude: ['position'] } },
  decorators: [inApp, headed('Snackbar')],
};

export default meta;

export const Snackbar: StoryObj = {};
