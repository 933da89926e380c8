import type { Meta, StoryObj } from '@storybook/react-native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AnimatedFloatingActionButton } from '@/design-system/buttons/floating/AnimatedFloatingActionButton';
import { StaticFloatingActionButton } from '@/design-system/buttons/floating/StaticFloatingActionButton';
import { CopiableText } from '@/design-system/clipboard/CopiableText';
import { Text } from '@/design-system/text/Text';

const meta: Meta = { title: 'Design System/States/FloatingButtons' };

export default meta;

const ignorePress = () => {};

function Introduction() {
  const [collapse, setCollapse] = useState<() => void>();
  const keepCollapse = useCallback((close: () => void) => setCollapse(() => close), []);
  return (
    <View style={styles.screen}>
      <ScrollView onScroll={collapse} scrollEventThrottle={16}>
        <View style={styles.content}>
          <CopiableText>
            <Text variant="headlineMedium">Hold this text to copy it</Text>
          </CopiableText>
          <Text>Scroll to close the label of the button.</Text>
        </View>
      </ScrollView>
      <AnimatedFloatingActionButton
        isContentFullyLoaded
        label="Will I like this?"
        onPress={ignorePress}
        onScroll={keepCollapse}
      />
    </View>
  );
}

export const FloatingButtons: StoryObj = {
  render: () => (
    <View style={styles.page}>
      <Introduction />
      <View style={styles.screen}>
        <StaticFloatingActionButton onPress={ignorePress} />
      </View>
      <View style={styles.screen}>
        <StaticFloatingActionButton name="ChatText" onPress={ignorePress} variant="secondary" />
      </View>
    </View>
  ),
};

const styles = StyleSheet.create({
  page: { flex: 1, gap: 16 },
  screen: { backgroundColor: 'white', flex: 1 },
  content: { gap: 16, height: 800, padding: 16 },
});
