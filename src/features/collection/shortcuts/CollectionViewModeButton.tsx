import type { StyleProp, ViewStyle } from 'react-native';

import { SegmentedButtons } from '@/design-system/chips/SegmentedButtons';
import { selectCollectionViewMode, setCollectionViewMode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

const BUTTONS = [
  { value: 'default' as const, icon: 'Rows', accessibilityLabel: 'Comfortable view' },
  { value: 'compact' as const, icon: 'List', accessibilityLabel: 'Compact view' },
];

export function CollectionViewModeButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  return (
    <SegmentedButtons
      buttons={BUTTONS}
      onValueChange={(mode) => dispatch(setCollectionViewMode(mode))}
      style={style}
      value={useAppSelector(selectCollectionViewMode)}
    />
  );
}
