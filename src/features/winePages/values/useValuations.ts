import { pickBy } from 'es-toolkit/object/pickBy';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { getWinePurchase } from '@/api/bottles';
import { getWinesValuation, putWineValuation } from '@/api/memberWine';
import type { PersonalValuation, WineValuations } from '@/api/records/wine';
import { currencyCodeToSymbol } from '@/localisation/currencyCodeToSymbol';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { isAmountOrEmpty, readAmount } from '@/store/collection/model/bottleForms/amounts';
import { confirmPageUnload } from '@/platform/browser/pageUnload';
import { useBottlesMyCellar } from '@/store/collection/useBottlesMyCellar';
import { useDiscardOnClose } from '@/store/drafts/useDiscardOnClose';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { selectDefaultCurrencyCode, selectLocale } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

import { getAveragePaidPerSize, type AveragePaid } from './averagePaid';

const messages = defineMessages({
  invalid: { defaultMessage: 'Entered values must be valid currency', id: '2FC/oUCm' },
  saved: { defaultMessage: 'Your valuation has been updated.', id: 'vaiMmnjt' },
});

export type ValuationInput = {
  value?: string;
  setValue: (text: string) => void;
  /** Its symbol. */
  currency: string;
  size: string;
  error?: string;
};

type ValueInputs = Partial<Record<number, string>>;

type SentValue = { iSize: number; valueString: string };

const getStoredText = ({ Valuation }: PersonalValuation) => Valuation?.toString();

const loadValuations = (iWine: number) =>
  getWinesValuation(iWine).catch((error: unknown) => {
    console.warn('Values not loaded', describeError(error));
    return undefined;
  });

async function loadAveragePaid(iWine: number): Promise<Record<string, AveragePaid>> {
  try {
    return getAveragePaidPerSize((await getWinePurchase(iWine)).purchases);
  } catch (error) {
    console.warn('Purchases not loaded', describeError(error));
    return {};
  }
}

export function useValuations(iWine: number, onSaved?: () => void) {
  const { formatMessage } = useIntl();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const updateCollection = useBottlesMyCellar({ wineId: iWine }).getUpdateFn();
  const locale = useAppSelector(selectLocale);
  const ownCurrency = useAppSelector(selectDefaultCurrencyCode);
  const [valuations, setValuations] = useState<WineValuations>();
  const [averagePaidPerSize, setAveragePaidPerSize] = useState<Record<string, AveragePaid>>({});
  const [loading, setLoading] = useState(true);
  /** Typed texts by `iSize`. Untouched fields have no entry. */
  const draft = useSavedDraft<ValueInputs>('value', iWine);
  const [input, setInput] = useState<ValueInputs>(draft.restored ?? {});
  const [submitting, setSubmitting] = useState(false);
  // Without `onSaved`, the values are only shown, and the draft belongs to the editor.
  useDiscardOnClose(draft, submitting || !onSaved);
  const latestLoad = useRef(0);

  const load = useCallback(async () => {
    latestLoad.current += 1;
    const thisLoad = latestLoad.current;
    const isLatest = () => thisLoad === latestLoad.current;
    const loadPaid = async () => {
      const paid = await loadAveragePaid(iWine);
      if (isLatest()) setAveragePaidPerSize(paid);
    };
    const loadValues = async () => {
      const response = await loadValuations(iWine);
      // Keeps the last values after a failure.
      if (response && isLatest()) setValuations(response);
      if (isLatest()) setLoading(false);
    };
    await Promise.all([loadPaid(), loadValues()]);
  }, [iWine]);

  useEffect(() => {
    void load();
  }, [load]);

  const refresh = () => {
    setLoading(true);
    return load();
  };

  // A value can't be saved without its `iSize`.
  const stored = valuations?.valuations.flatMap(({ iSize, ...entry }) => (iSize ? { ...entry, iSize } : [])) ?? [];
  const hasInput = Object.keys(input).length > 0;
  const isTouched = ({ iSize }: { iSize: number }) => input[iSize] !== undefined;
  const editList = (hasInput ? [...stored].sort((a, b) => a.SortUsage - b.SortUsage) : stored).map((entry) => ({
    ...entry,
    valueString: input[entry.iSize] ?? getStoredText(entry),
  }));

  const inputs = editList.map(({ valueString, ...entry }): ValuationInput => {
    const { iSize, Size, DefaultCurrency } = entry;
    // Typed values are saved in the member's own currency, whatever the former one was.
    const currency = currencyCodeToSymbol[isTouched(entry) ? ownCurrency : (DefaultCurrency ?? '')] ?? '$';
    const isValid = valueString === getStoredText(entry) || isAmountOrEmpty(valueString ?? '', locale);
    return {
      value: valueString,
      setValue: (text) => setInput((texts) => ({ ...texts, [iSize]: text.replace(currency, '') })),
      currency,
      size: Size,
      error: isValid ? undefined : formatMessage(messages.invalid),
    };
  });

  /** Adopts the saved values. Keeps texts that couldn't be saved, or were typed since. */
  const adoptSaved = (saved: SentValue[]) => {
    const texts = new Map<number | undefined, string>(saved.map(({ iSize, valueString }) => [iSize, valueString]));
    const update = (entry: PersonalValuation) =>
      texts.has(entry.iSize)
        ? { ...entry, Valuation: readAmount(texts.get(entry.iSize)), DefaultCurrency: ownCurrency }
        : entry;
    setValuations((current) => current && { ...current, valuations: current.valuations.map(update) });
    const omitSaved = (all: ValueInputs): ValueInputs =>
      pickBy(all, (text, iSize) => texts.get(Number(iSize)) !== text);
    setInput(omitSaved);
    draft.save(omitSaved(input));
  };

  const onSubmit = async () => {
    setSubmitting(true);
    draft.save(input);
    const entries = editList.flatMap(({ valueString, ...entry }): SentValue[] => {
      const isInOwnCurrency = isTouched(entry) || entry.DefaultCurrency === ownCurrency;
      return valueString === undefined || !isInOwnCurrency ? [] : [{ iSize: entry.iSize, valueString }];
    });
    const outcomes = await Promise.allSettled(
      entries.map(({ iSize, valueString }) =>
        putWineValuation(iWine, { iSize, valuation: readAmount(valueString) ?? 0 }),
      ),
    ).finally(confirmPageUnload(() => true));
    const saved = entries.filter((_, index) => outcomes[index]?.status === 'fulfilled');
    if (saved.length) adoptSaved(saved);
    // The collection contains the values, too. Even failed requests may have saved theirs.
    void updateCollection();
    if (saved.length < entries.length) {
      sendSaveError();
    } else {
      draft.discard();
      sendOutcome({ type: 'success', position: 'top', message: formatMessage(messages.saved) });
      if (onSaved) runWhenFocused(onSaved);
    }
    setSubmitting(false);
    await refresh();
  };

  return {
    valuations,
    loading,
    inputs,
    valid: inputs.every(({ error }) => !error),
    onSubmit,
    submitting,
    wmjId: valuations?.wmj.find(({ WineID }) => WineID)?.WineID,
    refresh,
    /** Like `refresh`, but without a loading state. */
    reload: load,
    averagePaidPerSize,
  };
}
