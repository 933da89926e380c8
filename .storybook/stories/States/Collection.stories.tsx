import type { Meta, StoryObj } from '@storybook/react-native';
import { View } from 'react-native';

import { BottleState } from '@/constants/bottles';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import type { BottleGroup } from '@/store/collection/model/bottles/bottleLines';
import { CellarCount } from '@/widgets/collection/CellarCount';
import { CellarValue } from '@/widgets/collection/CellarValue';
import { CollectionUnavailable } from '@/widgets/collection/CollectionUnavailable';
import { AddBottlesButton } from '@/widgets/quickActions/AddBottlesButton';
import { BottleData } from '@/widgets/wine/bottleLists/BottleData';
import { SectionSubHeader } from '@/widgets/wine/texts/SectionSubHeader';

import { inApp, inNavigation } from '../../decorators';
import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Collection', decorators: [inNavigation, inApp] };

export default meta;

const AddBottles = withConfirmationModal(AddBottlesButton);

export const Summary: StoryObj = {
  render: () => (
    <Page>
      <Section title="Counts and value">
        <CellarCount bottleCount={3120} wineCount={1204} />
        <CellarCount bottleCount={1} wineCount={1} />
        <CellarValue price={48_210} value={61_934.5} />
      </Section>
      <Section title="Failed to load">
        <CollectionUnavailable />
      </Section>
      <Section title="Without bottles">
        <AddBottles />
      </Section>
    </Page>
  ),
};

const bottles: BottleGroup = {
  iWine: 5,
  wineId: 5,
  iBottle: 1,
  bottleIds: [1, 2, 3],
  quantity: 3,
  cellarCount: 3,
  pendingCount: 0,
  consumedCount: 0,
  BottleState: BottleState.IN_MY_CELLAR,
  size: '750ml',
  locations: [{ location: 'Off-site storage at the harbour', bin: 'Rack 12, row 4, position 17' }],
};

export const Lines: StoryObj = {
  render: () => (
    <Page>
      <Section title="Sub-header">
        <SectionSubHeader>12 bottles of 3 wines</SectionSubHeader>
      </Section>
      <Section title="Bottles of a wine">
        <View>
          <BottleData bottleData={bottles} scope="cellar" />
        </View>
        <View>
          <BottleData
            bottleData={{ ...bottles, BottleState: BottleState.PENDING, storeName: 'Tiravel & Daughters' }}
            scope="pending"
          />
        </View>
      </Section>
    </Page>
  ),
};
