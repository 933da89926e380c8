import type { StorybookConfig } from '@storybook/react-native';

const config: StorybookConfig = {
  stories: [{ titlePrefix: 'Quorvel', directory: './stories', files: '**/*.stories.@(ts|tsx)' }],
  deviceAddons: ['@storybook/addon-ondevice-controls', '@storybook/addon-ondevice-actions'],
};

export default config;
