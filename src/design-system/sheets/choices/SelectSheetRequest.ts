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
  icon?: string;
  onPress?: () => void;
  /** Shown in red, because it removes something. */
  isDestructive?: boolean;
  /** Of the label */
  color?: string;
  iconColor?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

type BaseRequest = {
  title?: string;
  headerRightContent?: () => ReactNode;
  footerComponent?: SheetOptions['footerComponent'];
  /** With a footer, add its height here as bottom padding. */
  customContainerStyle?: StyleProp<ViewStyle>;
  /** If false, the sheet stays open after a choice. */
  closeSheet?: boolean;
  analyticsMeta?: AnalyticsMeta;
};

type ListRequest<Value> = {
  options?: readonly SelectOption<Value>[];
  selectedValue?: unknown;
  /** Tagged as current in the list with a search field. */
  defaultValue?: unknown;
  onSelect?: (option: SelectOption<Value>) => void;
};

type PlainListRequest<Value> = ListRequest<Value> & {
  /** Replaces `SelectableList`, for a selection that can change while the sheet is open. */
  ListComponent?: ComponentType<SelectableListProps<Value>>;
};

type SearchListRequest<Value> = ListRequest<Value> & {
  /** Completes the placeholder "Search for or create a new …". */
  label?: string;
  /** Of the search field */
  placeholder?: string;
  /** Offers to create an option from the typed text. True by default. */
  addNew?: boolean;
  handleAddNew?: (created: { newOption: string }) => void;
  /** Rendered below the search field. */
  callout?: ReactNode;
};

type MenuRequest = {
  options?: readonly ActionMenuItemProps[];
  headerComponent?: () => ReactNode;
  onSelect?: (item: ActionMenuItemProps) => void;
};

export type BottleSelection = { value: number[] };

type BottleRequest = {
  /** Renders the bottles, because the design system can't import their components. */
  BottlesList: ComponentType<BottlesListProps>;
  iWine?: number;
  includedBottleStates?: readonly BottleState[];
  /** Ids of the selected bottles. */
  selectedValue?: readonly number[];
  onSelect?: (selection: BottleSelection) => void;
};

/** Content and options of the shared sheet. */
export type SelectSheetRequest<Value = unknown> = BaseRequest &
  (
    | ({ type?: 'SelectList' } & PlainListRequest<Value>)
    | ({ type: 'SelectListAndTextInput' } & SearchListRequest<Value>)
    | ({ type: 'ActionMenu' } & MenuRequest)
    | ({ type: 'BottleSelection' } & BottleRequest)
  );

export type SelectSheetType = NonNullable<SelectSheetRequest['type']>;
