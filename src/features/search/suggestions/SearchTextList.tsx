import type { ReactElement } from 'react';

import { RowList } from '@/design-system/lists/RowList';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { ResultRow } from '@/widgets/search/ResultRow';

export type SearchText = {
  text: string;
  isRecentSearch?: boolean;
  search: () => void;
};

/** The texts have to be unique: they are the keys of the rows. */
export function SearchTextList({ texts, header }: { texts: SearchText[]; header?: ReactElement }) {
  const { spacing } = useCustomTheme();
  const { paddingHorizontal } = useColumnInset();
  return (
    <RowList
      contentContainerStyle={{ paddingBottom: spacing.large }}
      data={texts}
      getItemType={({ isRecentSearch }) => String(isRecentSearch)}
      keyExtractor={({ text }) => text}
      ListHeaderComponent={header}
      renderItem={({ item: { text, isRecentSearch, search }, index }) => (
        <ResultRow
          isFirstResult={index === 0}
          isRecentSearch={isRecentSearch}
          onPress={search}
          result={text}
          resultRowStyle={{ marginHorizontal: paddingHorizontal }}
        />
      )}
    />
  );
}
