import type { Meta, StoryObj } from '@storybook/react-native';
import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';

import { Button } from '@/design-system/buttons/Button';
import { IconButton } from '@/design-system/pressables/IconButton';
import { MatchSummary } from '@/features/bulkImports/review/MatchSummary';
import { BulkActionWineCard as BulkActionWineCardComponent } from '@/widgets/wine/cards/BulkActionWineCard';

type Args = ComponentProps<typeof BulkActionWineCardComponent> & {
  hasActionMenu: boolean;
  hasFooter: boolean;
  hasHeader: boolean;
};

const meta: Meta = {
  title: 'Design System/Features/Cards',
  component: BulkActionWineCardComponent,
};

export default meta;

const MENU_LABEL = 'open import card action menu';
const doNothing = () => {};

const menu = (
  <IconButton
    accessibilityHint={MENU_LABEL}
    accessibilityLabel={MENU_LABEL}
    accessibilityRole="menu"
    isTop
    isTrailing
    name="DotsThreeVertical"
    size={20}
  />
);

export const BulkActionWineCard: StoryObj<Args> = {
  args: {
    isSelected: false,
    isSelectable: true,
    loading: false,
    isEditing: false,
    hasActionMenu: true,
    hasFooter: true,
    hasHeader: true,
    title: '2019 Quill Ridge Pinot Noir Upper Terrace',
    bottleInfo: '3 Bottles (750ml) · Pending · Purchased 01/05/24 · Corkwell & Daughters',
  },
  render: ({ hasActionMenu, hasFooter, hasHeader, ...args }) => (
    <ScrollView>
      <BulkActionWineCardComponent
        {...args}
        actionMenu={hasActionMenu && menu}
        cardFooter={hasFooter && <Button icon="MagnifyingGlass" label=" Identify Wine" onPress={doNothing} size="sm" />}
        cardHeader={hasHeader && <MatchSummary label="Test match summary" mappedByUser score={100} />}
        onSelect={doNothing}
      />
    </ScrollView>
  ),
};
