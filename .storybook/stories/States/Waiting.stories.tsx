import type { Meta, StoryObj } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { Card } from '@/design-system/cards/Card';
import { LoadingInPlace } from '@/design-system/scaffolding/LoadingInPlace';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { Text } from '@/design-system/text/Text';
import { LightTheme } from '@/design-system/theme/LightTheme';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Waiting' };

export default meta;

const ignorePress = () => {};

export const Waiting: StoryObj = {
  render: () => (
    <Page>
      <Section title="A page">
        <LoadingSpinner />
        <FailedLoad onRetry={ignorePress} title="Unable to Retrieve Notes" />
      </Section>
      <Section title="A card">
        <Card>
          <LoadingSpinner size="card" />
        </Card>
        <Card>
          <LoadingInPlace loading>
            <Text>Keeps the space of this text</Text>
          </LoadingInPlace>
        </Card>
      </Section>
      <Section title="A line">
        <ActivityIndicator />
        <FailedLoad onRetry={ignorePress} size="line" title="Unable to load more reviews" />
      </Section>
      <Section title="On black">
        <View style={styles.black}>
          <LoadingSpinner isOnBlack />
          <FailedLoad isOnBlack onRetry={ignorePress} title="Error Loading Wine" />
        </View>
      </Section>
    </Page>
  ),
};

const styles = StyleSheet.create({ black: { backgroundColor: LightTheme.colors.black } });
