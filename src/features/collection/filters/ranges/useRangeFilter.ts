import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectResetToDefault } from '@/store/collection/cellarSelectors';
import { setResetToDefault } from '@/store/collection/cellarSlice';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  invalid: { defaultMessage: 'Invalid value', id: '577R2rre' },
  tooLow: { defaultMessage: 'Too low', id: 'g6prv6bZ' },
  tooHigh: { defaultMessage: 'Too high', id: 'CBrXvb/Y' },
});

type EntryRules = { validation: RegExp; lowest?: number; highest?: number };

/** The error message for a typed number, or nothing if it is valid. */
function getEntryMessage(entry: number, { validation, lowest, highest }: EntryRules) {
  if (Number.isNaN(entry)) return messages.invalid;
  if (lowest !== undefined && entry < lowest) return messages.tooLow;
  if (highest !== undefined && entry > highest) return messages.tooHigh;
  return validation.test(String(entry)) ? undefined : messages.invalid;
}

type ReadEntry = (text: string) => number;

const readMaximum: ReadEntry = (text) => parseInt(text, 10);

/** Rounds down, so that the minimum never exceeds what was typed: -5.25 becomes -6. */
const readMinimum: ReadEntry = (text) => {
  const entry = parseInt(text, 10);
  return parseFloat(text) < entry ? entry - 1 : entry;
};

const ERROR_TIME_MS = 2000;

type Accept = (value: number | undefined) => void;

/** One input with its own text, which is validated when editing ends. */
function useRangeEntry(shown: number | undefined, read: ReadEntry, rules: EntryRules, accept: Accept) {
  const { formatMessage } = useIntl();
  const shownText = String(shown ?? '');
  const [text, setText] = useState(shownText);
  const [errorText, setErrorText] = useState('');
  const isUnfinished = useRef(false);

  const endEditing = () => {
    isUnfinished.current = false;
    if (!text) return accept(undefined);
    const entry = read(text);
    const message = getEntryMessage(entry, rules);
    if (!message) return accept(entry);
    setText(shownText);
    setErrorText(formatMessage(message));
    setTimeout(() => setErrorText(''), ERROR_TIME_MS);
  };

  return {
    text,
    errorText,
    change: (input: string) => {
      isUnfinished.current = true;
      setText(input);
    },
    endEditing,
    restoreText: () => setText(shownText),
    dropEdit: () => {
      isUnfinished.current = false;
    },
    /** Returns whether there was an unfinished edit. */
    endUnfinishedEdit: () => {
      if (!isUnfinished.current) return false;
      endEditing();
      return true;
    },
  };
}

type RangeFilter = {
  /** The current range, which the inputs show when they mount. */
  minValue?: number;
  maxValue?: number;
  minLimit?: number;
  maxLimit?: number;
  validation: RegExp;
  onChange: (min?: number, max?: number) => void;
};

export function useRangeFilter({ minValue, minLimit, maxValue, maxLimit, validation, onChange }: RangeFilter) {
  const dispatch = useAppDispatch();
  const min = useRangeEntry(minValue, readMinimum, { validation, lowest: minLimit }, (entry) =>
    onChange(entry, maxValue),
  );
  const max = useRangeEntry(maxValue, readMaximum, { validation, highest: maxLimit }, (entry) =>
    onChange(minValue, entry),
  );

  const isReset = useAppSelector(selectResetToDefault);
  const [wasReset, setWasReset] = useState(isReset);
  const [resetCount, setResetCount] = useState(0);
  if (isReset !== wasReset) {
    setWasReset(isReset);
    if (isReset) {
      min.restoreText();
      max.restoreText();
      setResetCount(resetCount + 1);
    }
  }

  const handleReset = useEffectEvent(() => {
    min.dropEdit();
    max.dropEdit();
    dispatch(setResetToDefault(false));
  });
  useEffect(() => {
    if (isReset) handleReset();
  }, [isReset]);

  // The sheet may close while the member is still typing.
  const endUnfinishedEdit = useEffectEvent(() => min.endUnfinishedEdit() || max.endUnfinishedEdit());
  useEffect(() => () => void endUnfinishedEdit(), []);

  return {
    minValText: min.text,
    minValErrorText: min.errorText,
    onChangeMin: min.change,
    onEndEditingMin: min.endEditing,
    maxValText: max.text,
    maxValErrorText: max.errorText,
    onChangeMax: max.change,
    onEndEditingMax: max.endEditing,
    /** Remounts the inputs on each reset: the focused one would end its edit later and set the filter again. */
    resetCount,
  };
}
