import { act } from '@testing-library/react-native';

import type { SelectSheetRequest } from '../sheets/choices/SelectSheetRequest';

type OpenedSheet = {
  onSelect: (option: { value: unknown }) => void;
  options: { label: string; onPress: () => void }[];
};
let opened: OpenedSheet;

/** Mocks the select sheet, which has its own tests. */
export const useSelectSheet = (request: SelectSheetRequest | (() => SelectSheetRequest)) => ({
  open: () => void (opened = (typeof request === 'function' ? request() : request) as OpenedSheet),
});

export const chooseInSheet = (value: unknown) => act(async () => opened.onSelect({ value }));

export const getMenuLabels = () => opened.options.map(({ label }) => label);

export const pressInMenu = (label: string) => act(() => opened.options.find((row) => row.label === label)!.onPress());
