import { createContext, useContext, useState, type ReactNode } from 'react';

import { generateUUID } from '@/platform/uuid';

type AddVintageProps = {
  iWine: number;
  /** Called with the vintage that was created or chosen. */
  onSubmit?: (vintage: { iWine: number }) => void;
  /** The imported purchase line that gets the vintage. */
  bulkImportId?: number;
};

type SearchWineSheetProps = {
  handleMapImport: (iWine: number) => void;
  /** Searched for first. */
  wineName: string;
};

type AddTastingNoteProps = {
  /** In place of the step back after a save. The service doesn't always say under which id it keeps a new note. */
  handleOnSuccess?: (note: { wineId: number; iNote?: number }) => void;
  /** In place of the step back when the member leaves without saving. */
  handleOnClose?: () => void;
};

type WhatDidYouThinkSheetProps = {
  handleNavigateBack: (reviewed: boolean) => void;
};

/** Holds records under an id until the screen that was opened with the id takes them. */
function createParking<Props>() {
  const parked = new Map<string, Props>();
  return {
    store(props: Props): string {
      const id = generateUUID();
      parked.set(id, props);
      return id;
    },
    claim(id: string | undefined): Props | undefined {
      if (id === undefined) return undefined;
      const props = parked.get(id);
      parked.delete(id);
      return props;
    },
  };
}

function createPropStore() {
  const addVintage = createParking<AddVintageProps>();
  const searchWineSheet = createParking<SearchWineSheetProps>();
  const addTastingNote = createParking<AddTastingNoteProps>();
  const whatDidYouThinkSheet = createParking<WhatDidYouThinkSheetProps>();
  return {
    storeAddVintageProps: addVintage.store,
    claimAddVintageProps: addVintage.claim,
    storeSearchWineSheetProps: searchWineSheet.store,
    claimSearchWineSheetProps: searchWineSheet.claim,
    storeAddTastingNoteProps: addTastingNote.store,
    claimAddTastingNoteProps: addTastingNote.claim,
    storeWhatDidYouThinkSheetProps: whatDidYouThinkSheet.store,
    claimWhatDidYouThinkSheetProps: whatDidYouThinkSheet.claim,
  };
}

const PropStoreContext = createContext<ReturnType<typeof createPropStore> | undefined>(undefined);

/** Parks what cannot travel as a route parameter: the opener passes the id, the opened screen claims the record. */
export function NonSerializablePropsProvider({ children }: { children: ReactNode }) {
  const [propStore] = useState(createPropStore);
  return <PropStoreContext value={propStore}>{children}</PropStoreContext>;
}

/** Claim in a `useState` initialiser: a record is handed out once, and a screen may be drawn more often. */
export function useNonSerializablePropsContext() {
  const propStore = useContext(PropStoreContext);
  if (!propStore) throw new Error('usePropStoreContext must be used within a PropStoreProvider');
  return propStore;
}
