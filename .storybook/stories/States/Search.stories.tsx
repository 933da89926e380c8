import type { Meta, StoryObj } from '@storybook/react-native';

import type { WineSearchResult } from '@/api/records/search';
import { SearchMyCollectionCallout } from '@/features/search/callouts/SearchMyCollectionCallout';
import { VintageCallout } from '@/features/search/callouts/VintageCallout';
import { NoResults } from '@/features/search/NoResults';
import { SearchWineCard } from '@/features/search/wines/SearchWineCard';
import { BarcodeCallout } from '@/widgets/search/callouts/BarcodeCallout';
import { LabelImageCallout } from '@/widgets/search/callouts/LabelImageCallout';
import { CameraButton } from '@/widgets/search/CameraButton';
import { FailedWineSearch } from '@/widgets/search/FailedWineSearch';
import { ResultRow } from '@/widgets/search/ResultRow';
import { CardList } from '@/widgets/search/results/CardList';
import { SearchLoading } from '@/widgets/search/SearchLoading';

import { inApp } from '../../decorators';
import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Search', decorators: [inApp] };

export default meta;

const ignorePress = () => {};

const wine = (iMasterFamily: number, Wine: string, ...years: number[]): WineSearchResult => ({
  iMasterFamily,
  Wine,
  Color: 'Red',
  Varietal: 'Grenache, Carignan, Syrah, Mourvèdre',
  Country: 'France',
  Region: 'Languedoc-Roussillon',
  Vintages: years.map((Vintage) => ({ iWine: Vintage, Vintage })),
});

const years = Array.from({ length: 30 }, (_, age) => 2024 - age);

export const Results: StoryObj = {
  render: () => (
    <Page>
      <Section title="Wines">
        <SearchWineCard
          onAddVintage={ignorePress}
          onVintagePress={ignorePress}
          wine={wine(1, 'Domaine de la Très-Longue-Côte Vieilles Vignes Cuvée de la Grand-Mère Hélène', 1001, ...years)}
        />
        <SearchWineCard onVintagePress={ignorePress} selectedVintage={2003} wine={wine(2, 'Quill Red', ...years)} />
        <SearchWineCard onAddVintage={ignorePress} onVintagePress={ignorePress} wine={wine(3, 'Quill White')} />
      </Section>
      <Section title="Recent searches and suggestions">
        <ResultRow isFirstResult isRecentSearch onPress={ignorePress} result="chablis" />
        <ResultRow isFirstResult={false} onPress={ignorePress} result={wine(1, 'Château Corbinelle '.repeat(6)).Wine} />
      </Section>
      <Section isRow title="By label or barcode">
        <CameraButton />
      </Section>
      <Section title="Loading">
        <SearchLoading />
      </Section>
    </Page>
  ),
};

const found = Array.from({ length: 40 }, (_, index) => wine(index + 1, `Quill Red ${index + 1}`, ...years));

export const List: StoryObj = {
  render: () => (
    <CardList
      getKey={({ iMasterFamily }) => iMasterFamily}
      renderRow={(row) => <SearchWineCard onVintagePress={ignorePress} wine={row} />}
      rows={found}
    />
  ),
};

export const Notices: StoryObj = {
  render: () => (
    <Page>
      <Section title="Search callouts">
        <VintageCallout vintage={1001} />
        <VintageCallout isMissingVintage vintage={2015} />
        <BarcodeCallout barcode="0200000112015" endFlow={ignorePress} />
        <LabelImageCallout endFlow={ignorePress} labelSearchTerm="Quill Red" />
        <LabelImageCallout endFlow={ignorePress} />
        <SearchMyCollectionCallout />
      </Section>
      <Section title="Failed">
        <FailedWineSearch onRetry={ignorePress} />
      </Section>
      <Section title="Nothing found">
        <NoResults query="quill" />
      </Section>
    </Page>
  ),
};
