import type { Meta, StoryObj } from '@storybook/react-native';
import { ScrollView } from 'react-native';

import { WineCard as WineCardComponent } from '@/widgets/search/results/WineCard';

const meta: Meta<typeof WineCardComponent> = {
  title: 'Design System/Features/WineCard',
  component: WineCardComponent,
};

export default meta;

export const WineCard: StoryObj<typeof WineCardComponent> = {
  render: () => (
    <ScrollView>
      <WineCardComponent
        Appellation="Alexandra"
        captionText="Image Caption"
        Color="Red"
        Country="USA"
        labelImage=""
        Region="California"
        SubRegion="Sonoma County"
        title="Some Title Text"
        Varietal="Pinot Noir"
      />
    </ScrollView>
  ),
};
