import type { Meta, StoryObj } from '@storybook/react-native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { LightTheme } from '@/design-system/theme/LightTheme';

import { ColorSquare } from './ColorSquare';

const meta: Meta<typeof ColorSquare> = { title: 'Design System/Colors', component: ColorSquare };

export default meta;

export const ColorTheme: StoryObj = {
  render: () => (
    <ScrollView contentContainerStyle={styles.page}>
      <Text variant="displaySmall">Default Tolken</Text>
      <View style={styles.swatches}>
        {Object.entries(LightTheme.colors).map(([name, value]) =>
          typeof value === 'string' ? (
            <ColorSquare backgroundColor={[name, value]} key={name} />
          ) : (
            <View key={name} style={styles.palette}>
              <Text variant="displaySmall">{name}</Text>
              <View style={styles.swatches}>
                {Object.entries(value).map((step) => (
                  <ColorSquare backgroundColor={step} key={step[0]} />
                ))}
              </View>
            </View>
          ),
        )}
      </View>
    </ScrollView>
  ),
};

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 16, padding: 16 },
  palette: { alignItems: 'center', width: '100%' },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, justifyContent: 'center' },
});
