import type { Meta, StoryObj } from '@storybook/react-native';
import { ScrollView, StyleSheet } from 'react-native';

import { MarkdownText } from '@/design-system/markdown/MarkdownText';
import { Text } from '@/design-system/text/Text';
import { LightTheme } from '@/design-system/theme/LightTheme';
import { fontConfig, type TextVariant } from '@/design-system/theme/typography';

import { SAMPLE_MARKDOWN } from './sampleMarkdown';

const sample = 'A cellar is a library that you can drink.';

const meta: Meta<typeof Text> = {
  title: 'Design System/Typography',
  component: Text,
  args: { children: sample },
  argTypes: { children: { control: 'text', table: { defaultValue: { summary: sample } } } },
  decorators: [
    (Story) => (
      <ScrollView contentContainerStyle={styles.page}>
        <Story />
      </ScrollView>
    ),
  ],
};

export default meta;

export const BaseStory: StoryObj<typeof Text> = {
  render: ({ children }) => (
    <>
      {(Object.keys(fontConfig) as TextVariant[]).map((variant) => (
        <Text key={variant} style={styles.line}>
          {variant}: <Text variant={variant}>{children}</Text>{' '}
          <Text color={LightTheme.colors.gray[500]} variant="bodyXS" weight="medium">
            {JSON.stringify(fontConfig[variant])}
          </Text>
        </Text>
      ))}
    </>
  ),
};

export const Markdown: StoryObj = {
  render: () => <MarkdownText style={styles.line}>{SAMPLE_MARKDOWN}</MarkdownText>,
};

const styles = StyleSheet.create({
  page: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 },
  line: { width: '100%' },
});
