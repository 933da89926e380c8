import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';

import type { ChatMessage } from '@/api/records/assistant';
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
  /** Initial search term. */
  wineName: string;
};

type AddTastingNoteProps = {
  /** Called after saving, instead of going back. `iNote` is missing if the service didn't send the id of a new note. */
  handleOnSuccess?: (note: { wineId: number; iNote?: number }) => void;
  /** Called when the member leaves without saving, instead of going back. */
  handleOnClose?: () => void;
};

type WhatDidYouThinkSheetProps = {
  handleNavigateBack: (reviewed: boolean) => void;
};

type ChatFeedbackProps = {
  prompt: string;
  history: readonly ChatMessage[];
};

/** Keeps props under an id until the screen that was opened with this id claims them. */
function createPropsStorage<Props>() {
  const stored = new Map<string, Props>();
  return {
    store(props: Props): string {
      const id = generateUUID();
      stored.set(id, props);
      return id;
    },
    claim(id: string | undefined): Props | undefined {
      if (id === undefined) return undefined;
      const props = stored.get(id);
      stored.delete(id);
      return props;
    },
  };
}

function createPropStore() {
  const addVintage = createPropsStorage<AddVintageProps>();
  const searchWineSheet = createPropsStorage<SearchWineSheetProps>();
  const addTastingNote = createPropsStorage<AddTastingNoteProps>();
  const whatDidYouThinkSheet = createPropsStorage<WhatDidYouThinkSheetProps>();
  const chatFeedback = createPropsStorage<ChatFeedbackProps>();
  return {
    storeAddVintageProps: addVintage.store,
    claimAddVintageProps: addVintage.claim,
    storeSearchWineSheetProps: searchWineSheet.store,
    claimSearchWineSheetProps: searchWineSheet.claim,
    storeAddTastingNoteProps: addTastingNote.store,
    claimAddTastingNoteProps: addTastingNote.claim,
    storeWhatDidYouThinkSheetProps: whatDidYouThinkSheet.store,
    claimWhatDidYouThinkSheetProps: whatDidYouThinkSheet.claim,
    storeChatFeedbackProps: chatFeedback.store,
    claimChatFeedbackProps: chatFeedback.claim,
  };
}

const PropStoreContext = createContext<ReturnType<typeof createPropStore> | undefined>(undefined);

/** For props that can't be route params: the opener stores them and passes their id, the opened screen claims them. */
export function NonSerializablePropsProvider({ children }: { children: ReactNode }) {
  const [propStore] = useState(createPropStore);
  return <PropStoreContext value={propStore}>{children}</PropStoreContext>;
}

/** Screens claim their props with `useClaimedProps`. */
export function useNonSerializablePropsContext() {
  const propStore = useContext(PropStoreContext);
  if (!propStore) throw new Error('usePropStoreContext must be used within a PropStoreProvider');
  return propStore;
}

const claimedProps = new Map<string, unknown>();

/**
 * Returns the props that a screen was opened with. React may discard a screen's first render and start again, with
 * nothing left to claim: the props are kept until the screen has mounted.
 */
export function useClaimedProps<Props>(claim: (id: string | undefined) => Props | undefined, id: string | undefined) {
  const [props] = useState(() => {
    if (id === undefined) return undefined;
    const claimed = claim(id) ?? (claimedProps.get(id) as Props | undefined);
    claimedProps.set(id, claimed);
    return claimed;
  });
  useEffect(() => {
    if (id !== undefined) claimedProps.delete(id);
  }, [id]);
  return props;
}
