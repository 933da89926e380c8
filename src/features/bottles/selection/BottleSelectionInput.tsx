import { useIntl } from 'react-intl';

import type { BottleState } from '@/constants/bottles';
import { testBottleSelectionInput } from '@/constants/testIds';
import { DropDown } from '@/design-system/forms/DropDown';
import { BottomSheetFooterButton } from '@/design-system/sheets/footers/BottomSheetFooterButton';
import { useGetBottomSheetFooterHeight } from '@/design-system/sheets/sheetHeights';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { SelectableBottlesList } from './SelectableBottlesList';

const messages = defineMessages({
  label: { defaultMessage: 'Bottle Selection', id: 'hmbKE+lV' },
  placeholder: { defaultMessage: 'Make a selection', id: 'bm5xGezb' },
});

const NONE: number[] = [];

type BottleSelectionInputProps = {
  value?: number[];
  onChange?: (ids: number[]) => void;
  /** Offers the bottles of this wine, except consumed ones. */
  iWine?: number;
  includedBottleStates?: readonly BottleState[];
  required?: boolean;
  error?: string;
};

export function BottleSelectionInput({ value = NONE, onChange, ...rest }: BottleSelectionInputProps) {
  const { formatMessage } = useIntl();
  const footerHeight = useGetBottomSheetFooterHeight();
  const ids = value.filter(Boolean);
  const bottles = useAppSelector((state) => selectCellarBottlesByIds(state, value));

  const describe = () => {
    if (!ids.length) return undefined;
    const sizeById = new Map(bottles.map(({ iBottle, size }) => [iBottle, size]));
    const sizes = [...new Set(ids.map((id) => sizeById.get(id)))].filter(Boolean).join(', ');
    return `${ids.length} ${ids.length === 1 ? 'Bottle' : 'Bottles'}${sizes && ` (${sizes})`}`;
  };

  const label = formatMessage(messages.label);
  return (
    <DropDown<number, number[]>
      {...rest}
      BottlesList={SelectableBottlesList}
      closeSheet={false}
      customContainerStyle={{ paddingBottom: footerHeight }}
      footerComponent={BottomSheetFooterButton}
      getValueLabel={describe}
      label={label}
      placeholder={formatMessage(messages.placeholder)}
      selectSheetType="BottleSelection"
      setValue={onChange}
      testID={testBottleSelectionInput}
      title={label}
      value={ids}
    />
  );
}
