import { useIntl } from 'react-intl';

import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { addNewBin, selectBins } from '@/store/collection/dropdownSlice';
import { sortByAlphanumerically } from '@/store/collection/model/sortByAlphanumerically';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { compareTexts } from '@/utils/texts/textOrder';

import { getDropDownMeta } from './getDropDownMeta';

const messages = defineMessages({ none: { defaultMessage: 'None', id: '450Fty8l' } });

const analyticsMeta = getDropDownMeta({ label: 'Bin', component_name: 'bin dropdown' });

export function useBinInput({ selectedLocation }: { selectedLocation?: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const bins = useAppSelector(selectBins);
  const hasLocation = !!selectedLocation && selectedLocation !== MULTIPLE_BOTTLE_DEFAULT_VALUE;
  const location = hasLocation ? selectedLocation : undefined;
  const offered = bins.filter(({ Location, BinSort }) => BinSort && (!location || Location === location));
  const options = [
    { label: formatMessage(messages.none), value: '' },
    ...offered
      .map(({ Bin }) => ({ label: Bin, value: Bin }))
      // The natural order is the same for "1A" and "1B".
      .sort((a, b) => sortByAlphanumerically(a, b) || compareTexts(a.label, b.label)),
  ];

  const handleAddNewBin = ({ newOption }: { newOption: string }) =>
    void dispatch(addNewBin({ Bin: newOption, Location: location, BinSort: newOption }));

  return { bins, options, handleAddNewBin, analyticsMeta };
}
