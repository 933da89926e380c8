import type { Meta, StoryObj } from '@storybook/react-native';

import { ErrorView } from '@/shell/crash/ErrorView';

const meta: Meta = { title: 'Design System/Features/Errors', render: () => <ErrorView /> };

export default meta;

export const Errors: StoryObj = {};
