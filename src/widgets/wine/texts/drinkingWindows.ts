import { useIntl } from 'react-intl';

import { getDisplayKey, getPublicationName } from '@/constants/reviewSources';
import type { FormatMessage } from '@/store/collection/model/formatMessage';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  beginOnly: {
    id: '4P3zueLw',
    defaultMessage: '{drinkPrefix, select, full {Drink } compact {Drink } other {}}starting {BeginConsume}',
  },
  endOnly: {
    id: 'AKdKC6cI',
    defaultMessage: '{drinkPrefix, select, full {Drink } compact {Drink } other {}}by {EndConsume}',
  },
  singleYear: {
    id: 'RJ7UWunU',
    defaultMessage: '{drinkPrefix, select, full {Drink in } compact {Drink } other {}}{BeginConsume}',
  },
  between: {
    id: 'MFH2umKL',
    defaultMessage: '{drinkPrefix, select, full {Drink between } compact {Drink } other {}}{BeginConsume}-{EndConsume}',
  },
  alt: { id: 'jcpvdv15', defaultMessage: 'No community drinking window' },
});

/** Years. 0, 9999 and a missing year mean that this side is open. */
export type DrinkingWindow = { BeginConsume?: number | null; EndConsume?: number | null };

/** "full": Drink between 2020-2030; "compact": Drink 2020-2030; anything else: 2020-2030. */
export type DrinkPrefix = 'full' | 'compact' | 'none' | '';

const OPEN_END = 9999;

const hasValue = (year: number | null | undefined): year is number => !!year && year !== OPEN_END;

const hasWindow = ({ BeginConsume, EndConsume }: DrinkingWindow) => hasValue(BeginConsume) || hasValue(EndConsume);

function chooseMessage({ BeginConsume, EndConsume }: DrinkingWindow) {
  if (!hasValue(BeginConsume)) return hasValue(EndConsume) ? messages.endOnly : messages.alt;
  if (!hasValue(EndConsume)) return messages.beginOnly;
  return BeginConsume === EndConsume ? messages.singleYear : messages.between;
}

const describeWindow = (formatMessage: FormatMessage, window: DrinkingWindow, drinkPrefix: DrinkPrefix) =>
  formatMessage(chooseMessage(window), {
    drinkPrefix,
    // As strings: numbers would be grouped, as in "2,030".
    BeginConsume: String(window.BeginConsume),
    EndConsume: String(window.EndConsume),
  });

type DrinkDatesOptions = DrinkingWindow & { drinkPrefix?: DrinkPrefix; nullIfEmpty?: boolean };

export function useFormattedDrinkDates({
  BeginConsume,
  EndConsume,
  drinkPrefix = 'full',
  nullIfEmpty = false,
}: DrinkDatesOptions): string | undefined {
  const { formatMessage } = useIntl();
  const window = { BeginConsume, EndConsume };
  return nullIfEmpty && !hasWindow(window) ? undefined : describeWindow(formatMessage, window, drinkPrefix);
}

type Windows<Window extends DrinkingWindow = DrinkingWindow> = Partial<Record<string, Window>>;

const listWindows = <Window extends DrinkingWindow>(windows: Windows<Window> = {}) =>
  Object.entries(windows).filter((entry): entry is [string, Window] => !!entry[1] && hasWindow(entry[1]));

/** "BR 2020-2030" for each publication with a window. */
export function useFormattedProDates(windows?: Windows): string[] {
  const { formatMessage } = useIntl();
  return listWindows(windows).map(
    ([key, window]) => `${getDisplayKey(key)} ${describeWindow(formatMessage, window, 'none')}`,
  );
}

/** The same windows as list rows, with the names of their sources. Skips windows without a source. */
export function useMappedProDates(windows?: Windows<DrinkingWindow & { Source?: unknown }>) {
  const { formatMessage } = useIntl();
  return listWindows(windows)
    .filter(([, { Source }]) => Source)
    .map(([key, { Source, ...window }]) => ({
      Source: typeof Source === 'string' ? Source : getPublicationName(key),
      DrinkingWindow: describeWindow(formatMessage, window, 'none'),
    }));
}
