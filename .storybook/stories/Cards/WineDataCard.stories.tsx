import type { Meta, StoryObj } from '@storybook/react-native';
import { Asset } from 'expo-asset';
import { StyleSheet, View } from 'react-native';

import { WineData } from '@/widgets/wine/cards/WineData';

import { inApp } from '../../decorators';

const meta: Meta<typeof WineData> = {
  title: 'Design System/Features/Cards',
  component: WineData,
  parameters: { controls: { exclude: ['children', 'style'] } },
  decorators: [
    inApp,
    (Story) => (
      <View style={styles.frame}>
        <Story />
      </View>
    ),
  ],
};

export default meta;

export const WineDataCard: StoryObj<typeof WineData> = {
  args: {
    imageUri: Asset.fromModule(require('@/assets/images/PlaceholderWineImage.png')).uri,
    wineName: 'Wine Name',
    vintage: 2002,
    varietal: 'Varietal',
    region: 'Region',
    country: 'Country',
    score: 80,
    reviewCount: 1,
  },
};

const styles = StyleSheet.create({ frame: { height: 200 } });
