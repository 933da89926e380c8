import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useIntl } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { softKeyboard } from '@/platform/softKeyboard';
import { defineMessages } from '@/utils/defineMessages';

import { ReportSearchProblem, type ReportedSearch } from './ReportSearchProblem';

const messages = defineMessages({
  noMatch: { defaultMessage: "We didn't find a match.", id: 'DJhq8QY/' },
  noResults: { defaultMessage: 'No Results', id: 'k8bltk3T' },
  enterName: { defaultMessage: 'Try entering the wine name above as your search.', id: '7jKGOJAO' },
  changeText: {
    defaultMessage: 'Try again by updating your search above using different or fewer keywords.',
    id: 'WbHomJgc',
  },
});

type NoWinesFoundProps = ReportedSearch & {
  /** Name in the icon font. */
  icon?: string;
  iconColor?: string;
  /** Shown above. */
  children?: ReactNode;
};

export function NoWinesFound({ icon = 'Wine', iconColor, children, ...search }: NoWinesFoundProps) {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const { barcode, iCapture, query } = search;
  const hasNoMatch = !!barcode || (!!iCapture && !!query);
  return (
    <ScrollView keyboardDismissMode={softKeyboard.dismissMode} keyboardShouldPersistTaps="handled">
      {children}
      <EmptyScreen
        icon={icon}
        iconColor={iconColor ?? colors.gray[900]}
        isSearchResult
        message={formatMessage(barcode ? messages.enterName : messages.changeText)}
        title={formatMessage(hasNoMatch ? messages.noMatch : messages.noResults)}
      />
      <ReportSearchProblem {...search} />
    </ScrollView>
  );
}
