import { act } from '@testing-library/react-native';

import type { SelectSheetRequest } from '../sheets/choices/SelectSheetRequest';

type OpenedSheet = {
  onSelect: (option: { value: unknown }) => void;
  options: { label: string; onPress: () => void }[];
};
let opened: OpenedSheet;

/** Stands in for the sheets of choices, which have tests of their own. */
export const useSelectSheet = (request: SelectSheetRequest | (() => SelectSheetRequest)) => ({
  open: () => void (opened = (typeof request === 'function' ? request() : request) as OpenedSheet),
});

/** Chooses in the sheet that was opened last. */
export const chooseInSheet = (value: unknown) => act(async () => opened.onSelect({ value }));

/** What the menu that was opened last offers. */
export const getMenuLabels = () => opened.options.map(({ label }) => label);

export const pressInMenu = (label: string) => act(() => opened.options.find((row) => row.label === label)!.onPress());
