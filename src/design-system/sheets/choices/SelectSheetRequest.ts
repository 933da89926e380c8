import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import type { BottleState } from '@/constants/bottles';

import type { SelectableListProps } from '../../lists/SelectableList';
import type { SelectOption } from '../../lists/SelectOption';
import type { SheetOptions } from '../Sheet';
import type { BottlesListProps } from './SheetBottlesList';

export type ActionMenuItemProps = {
  label: string;
  /** A glyph of the icon font. */
  icon?: string;
  onPress?: () => void;
  /** Takes something away, and warns of it by its colour. */
  isDestructive?: boolean;
  /** Of the label */
  color?: string;
  iconColor?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

type SheetLook = {
  title?: string;
  /** Drawn at the far end of the header. */
  headerRightContent?: () => ReactNode;
  footerComponent?: SheetOptions['footerComponent'];
  /** With a footer, its height belongs here as bottom padding. */
  customContainerStyle?: StyleProp<ViewStyle>;
  /** Off, the sheet stays after a choice. */
  closeSheet?: boolean;
  analyticsMeta?: AnalyticsMeta;
};

type ListRequest<Value> = {
  options?: readonly SelectOption<Value>[];
  selectedValue?: unknown;
  /** The list with a search field marks it as the current one. */
  defaultValue?: unknown;
  onSelect?: (option: SelectOption<Value>) => void;
};

type PlainListRequest<Value> = ListRequest<Value> & {
  /** Draws the options, for a choice that can change while the sheet is open; else `SelectableList` does. */
  ListComponent?: ComponentType<SelectableListProps<Value>>;
};

type SearchListRequest<Value> = ListRequest<Value> & {
  /** Names the thing that is chosen. */
  label?: string;
  /** Of the search field */
  placeholder?: string;
  /** Offers to create an option from the typed text, unless it is off. */
  addNew?: boolean;
  handleAddNew?: (created: { newOption: string }) => void;
  /** Stands below the search field. */
  callout?: ReactNode;
};

type MenuRequest = {
  options?: readonly ActionMenuItemProps[];
  /** Drawn above the items. */
  headerComponent?: () => ReactNode;
  onSelect?: (item: ActionMenuItemProps) => void;
};

export type BottleSelection = { value: number[] };

type BottleRequest = {
  /** Draws the bottles, which this layer knows nothing of. */
  BottlesList: ComponentType<BottlesListProps>;
  iWine?: number;
  includedBottleStates?: readonly BottleState[];
  /** The ids of the chosen bottles. */
  selectedValue?: readonly number[];
  onSelect?: (selection: BottleSelection) => void;
};

/** What a screen asks of the app's shared sheet. */
export type SelectSheetRequest<Value = unknown> = SheetLook &
  (
    | ({ type?: 'SelectList' } & PlainListRequest<Value>)
    | ({ type: 'SelectListAndTextInput' } & SearchListRequest<Value>)
    | ({ type: 'ActionMenu' } & MenuRequest)
    | ({ type: 'BottleSelection' } & BottleRequest)
  );

export type SelectSheetType = NonNullable<SelectSheetRequest['type']>;
