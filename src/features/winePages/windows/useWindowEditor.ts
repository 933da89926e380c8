import { useState } from 'react';
import { useIntl } from 'react-intl';

import { putWineDates } from '@/api/memberWine';
import { isBusy, useSending } from '@/design-system/forms/useSending';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useBottlesMyCellar } from '@/store/collection/useBottlesMyCellar';
import { useDiscardOnClose } from '@/store/drafts/useDiscardOnClose';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { updateWine } from '@/store/wines/winesSlice';
import { defineMessages } from '@/utils/defineMessages';
import type { DrinkingWindow } from '@/widgets/wine/texts/drinkingWindows';

const messages = defineMessages({
  saved: { defaultMessage: 'Your drinking window has been updated.', id: 'mFLi9I6P' },
});

const writeYear = (year: number | null | undefined) => (year ? String(year) : '');

/** The number that the text starts with. */
export function readYear(text: string): number | undefined {
  const year = parseInt(text, 10);
  return Number.isNaN(year) ? undefined : year;
}

type YearInputs = { beginConsume?: string; endConsume?: string };

type WindowEditor = {
  iWine: number;
  /** The member's current window: years that are missing here would be erased. `undefined` until it is known. */
  stored?: DrinkingWindow;
};

/** Leaves the screen once the years are saved. */
export function useWindowEditor({ iWine, stored }: WindowEditor) {
  const { formatMessage } = useIntl();
  const { sendOutcome } = useSnackbar();
  const dispatch = useAppDispatch();
  const draft = useSavedDraft<YearInputs>('drinkingWindow', iWine);
  const { status, send } = useSending({ draft, leave: useGoBack() });
  useDiscardOnClose(draft, isBusy(status));
  const updateCollection = useBottlesMyCellar({ wineId: iWine }).getUpdateFn();
  const [input, setInput] = useState<YearInputs>(draft.restored ?? {});

  const years = { beginConsume: writeYear(stored?.BeginConsume), endConsume: writeYear(stored?.EndConsume), ...input };

  const adoptSaved = () => {
    const window = {
      BeginConsume: readYear(years.beginConsume),
      EndConsume: readYear(years.endConsume),
      WindowSource: 'Personal',
    };
    dispatch(updateWine({ iWine, changes: { DrinkDates: [window] } }));
    sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.saved) });
  };

  return {
    ...years,
    setBeginConsume: (beginConsume: string) => setInput((texts) => ({ ...texts, beginConsume })),
    setEndConsume: (endConsume: string) => setInput((texts) => ({ ...texts, endConsume })),
    isReady: !!stored,
    submitting: isBusy(status),
    save() {
      draft.save(input);
      void send({
        // The collection contains the window, too. Even a failed request may have saved it.
        request: () => putWineDates(iWine, years).finally(() => void updateCollection()),
        onSent: adoptSaved,
      });
    },
  };
}
