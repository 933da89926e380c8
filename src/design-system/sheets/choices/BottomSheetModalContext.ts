import { createContext } from 'react';

import type { SelectSheetRequest } from './SelectSheetRequest';

type SharedSheet = { openModal: (request: SelectSheetRequest) => void; closeModal: () => void };

/** Opens and closes the one sheet that all select lists and action menus share. */
export const BottomSheetModalContext = createContext<Partial<SharedSheet>>({});
