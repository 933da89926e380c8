import type { Decorator, Preview } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { StoryIdContext } from './useControlledArgs';

const withOverride: Decorator = (Story, { id }) => (
  <StoryIdContext value={id}>
    <GestureHandlerRootView style={styles.root}>
      <View style={styles.canvas}>
        <Story />
      </View>
    </GestureHandlerRootView>
  </StoryIdContext>
);

const styles = StyleSheet.create({ root: { flex: 1 }, canvas: { backgroundColor: 'white', flex: 1 } });

const preview: Preview = {
  decorators: [withOverride],
  parameters: {
    controls: { matchers: { color: /(background|color)$/i, date: /Date$/ } },
    options: {
      storySort: { order: ['Quorvel', ['Design System', ['Colors', 'Typography', 'Atoms', 'Features', 'States']]] },
    },
  },
};

export default preview;
