import type { ComponentType } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import type { BottleState } from '@/constants/bottles';

import { BottomSheetFlatList } from '../sheetScrollables';
import type { BottleSelection } from './SelectSheetRequest';

/** Props that the sheet passes to the list of a wine's bottles, which the caller provides. */
export type BottlesListProps = {
  iWine?: number;
  includedBottleStates?: readonly BottleState[];
  selectedValue?: readonly number[];
  onChange: (selection: BottleSelection) => void;
  /** The list component to use: one whose scrolling works with the sheet's gestures. */
  ListComponent: typeof BottomSheetFlatList;
  contentContainerStyle: StyleProp<ViewStyle>;
};

type SheetBottlesListProps = Omit<BottlesListProps, 'ListComponent' | 'contentContainerStyle'> & {
  BottlesList: ComponentType<BottlesListProps>;
  customContainerStyle?: StyleProp<ViewStyle>;
};

export const SheetBottlesList = ({
  BottlesList,
  customContainerStyle,
  iWine,
  includedBottleStates,
  selectedValue,
  onChange,
}: SheetBottlesListProps) => (
  <BottlesList
    contentContainerStyle={[styles.list, customContainerStyle]}
    iWine={iWine}
    includedBottleStates={includedBottleStates}
    ListComponent={BottomSheetFlatList}
    onChange={onChange}
    selectedValue={selectedValue}
  />
);

const styles = StyleSheet.create({ list: { paddingBottom: 40 } });
