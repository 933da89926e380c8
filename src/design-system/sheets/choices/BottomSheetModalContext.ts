import { createContext } from 'react';

import type { SelectSheetRequest } from './SelectSheetRequest';

type SharedSheet = { openModal: (request: SelectSheetRequest) => void; closeModal: () => void };

/** Reaches the one sheet that all choice lists and action menus share. */
export const BottomSheetModalContext = createContext<Partial<SharedSheet>>({});
