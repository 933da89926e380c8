import { ScrollView } from 'react-native';
import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectBarcode } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { softKeyboard } from '@/platform/softKeyboard';

import { SearchCallouts } from './callouts/SearchCallouts';
import { useSearchLabelMapping } from './callouts/useSearchLabelMapping';
import { ReportSearchProblem } from './ReportSearchProblem';

const messages = defineMessages({
  noMatch: { defaultMessage: "We didn't find a match.", id: 'DJhq8QY/' },
  noResults: { defaultMessage: 'No Results', id: 'k8bltk3T' },
  enterName: { defaultMessage: 'Try entering the wine name above as your search.', id: '7jKGOJAO' },
  changeText: {
    defaultMessage: 'Try again by updating your search above using different or fewer keywords.',
    id: 'WbHomJgc',
  },
});

type NoResultsProps = {
  query?: string;
  /** A glyph of the icon font. */
  icon?: string;
  iconColor?: string;
};

/** Stands in for the wines that a search didn't find. */
export function NoResults({ query, icon = 'Wine', iconColor }: NoResultsProps) {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const barcode = useAppSelector(selectBarcode);
  const { iCapture } = useSearchLabelMapping();
  const hasNoMatch = !!barcode || (!!iCapture && !!query);
  return (
    <ScrollView keyboardDismissMode={softKeyboard.dismissMode} keyboardShouldPersistTaps="handled">
      <SearchCallouts />
      <EmptyScreen
        icon={icon}
        iconColor={iconColor ?? colors.gray[900]}
        message={formatMessage(barcode ? messages.enterName : messages.changeText)}
        title={formatMessage(hasNoMatch ? messages.noMatch : messages.noResults)}
      />
      <ReportSearchProblem iCapture={iCapture} query={query} />
    </ScrollView>
  );
}
