import type { Meta, StoryObj } from '@storybook/react-native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ActionQueueFooter } from '@/widgets/selection/ActionQueueFooter';
import { BulkEditHeader } from '@/widgets/selection/BulkEditHeader';
import { BulkEditModeProvider, useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';
import { BulkImportListHeader } from '@/widgets/selection/BulkImportListHeader';
import { useBottlesOfWinesText } from '@/widgets/selection/useBottlesOfWinesText';
import { useSelectableList } from '@/widgets/selection/useSelectableList';
import { BulkActionWineCard } from '@/widgets/wine/cards/BulkActionWineCard';

import { inApp, inNavigation } from '../../decorators';

const meta: Meta = { title: 'Design System/States/Selection', decorators: [inNavigation, inApp] };

export default meta;

const wines = ['2015 Quill Ridge', '2018 Dune Cabernet Sauvignon Reserve', 'N.V. Maison Tiravel Brut'];
const ignore = () => {};

function SelectableWines() {
  const { isEditing } = useBulkEditMode();
  const { selected, hasSelectedAll, handleToggleAll, handleToggleItem } = useSelectableList({ options: wines });
  return (
    <View style={styles.page}>
      <BulkEditHeader
        onPressClose={ignore}
        summary={useBottlesOfWinesText({ numberOfBottles: 7, numberOfWines: wines.length })}
        title="Add Bottles Queue"
      />
      <ScrollView>
        {isEditing && <BulkImportListHeader analyticsMeta={{}} isChecked={hasSelectedAll} onCheck={handleToggleAll} />}
        {wines.map((wine) => (
          <BulkActionWineCard
            bottleInfo="1 Bottle (750ml) · Cellar (B2)"
            isEditing={isEditing}
            isSelectable
            isSelected={selected.has(wine)}
            key={wine}
            onSelect={() => handleToggleItem(wine)}
            title={wine}
          />
        ))}
      </ScrollView>
      <ActionQueueFooter
        loading={false}
        onEditBulkPress={ignore}
        onPrimaryActionPress={ignore}
        primaryActionLabel="Add to Cellar"
        selected={selected}
      />
    </View>
  );
}

export const Selection: StoryObj = {
  render: () => (
    <BulkEditModeProvider>
      <SelectableWines />
    </BulkEditModeProvider>
  ),
};

const styles = StyleSheet.create({ page: { flex: 1 } });
