import type { Meta, StoryObj } from '@storybook/react-native';

import type { WineReview } from '@/api/records/note';
import { BottleState } from '@/constants/bottles';
import { WineStorageBlock } from '@/features/activity/cards/WineStorageBlock';
import { BottleListItem } from '@/features/bottles/selection/BottleListItem';
import { MatchSummary } from '@/features/bulkImports/review/MatchSummary';
import { DataItem } from '@/features/winePages/tabbed/DataItem';
import { WineDetailsCard } from '@/features/winePages/WineDetailsCard';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { BulkActionWineCard } from '@/widgets/wine/cards/BulkActionWineCard';
import { StreamlinedWineData } from '@/widgets/wine/cards/StreamlinedWineData';
import { WineContextCard } from '@/widgets/wine/cards/WineContextCard';
import { WineData } from '@/widgets/wine/cards/WineData';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

import { inApp } from '../../decorators';
import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Wine Cards', decorators: [inApp] };

export default meta;

const ignorePress = () => {};

const LONG_NAME = 'Domaine de la Très-Longue-Côte Vieilles Vignes Élevé en Fûts de Chêne Cuvée de la Grand-Mère Hélène';
const LONG_PLACE = 'Off-site storage at the harbour (Rack 12, row 4, position 17)';

const wine = {
  wineName: LONG_NAME,
  vintage: 1001,
  color: 'Red',
  varietal: 'Grenache, Carignan, Syrah, Mourvèdre',
  country: 'France',
  region: 'Languedoc-Roussillon',
  appellation: 'Côtes du Roussillon-Villages Tautavel',
};

export const Wines: StoryObj = {
  render: () => (
    <Page>
      <Section title="In lists and above forms">
        <WineData {...wine} quantity={120} reviewCount={0} score={91.4} />
        <WineData wineName="Quill Red" />
        <WineOfForm card={{ loadState: { hasFetched: false, isNotFound: false, retry: ignorePress } }} iWine={5} />
        <WineOfForm card={{ loadState: { hasFetched: true, isNotFound: false, retry: ignorePress } }} iWine={5} />
      </Section>
      <Section title="Above short forms">
        <StreamlinedWineData {...wine} primaryDescription="2 Bottles (750ml)" secondaryDescription={LONG_PLACE} />
      </Section>
      <Section title="On wine screens">
        <WineContextCard {...wine} onPress={ignorePress} reviewCount={1} showScoreBadge />
        <WineContextCard
          bottleSize="750ml"
          bottleState={BottleState.IN_MY_CELLAR}
          iBottle={987}
          price={45}
          wineName="Quill Red"
        />
        <WineDetailsCard>
          <WineDetailsCard.Title onPressForward={ignorePress} showForwardIcon title="My Bottles" />
          <WineDetailsCard.Content>
            <DataItem label="Location" numberOfLines={1} value={LONG_PLACE} />
          </WineDetailsCard.Content>
        </WineDetailsCard>
      </Section>
    </Page>
  ),
};

const note = {
  iNote: 1,
  iWine: 5,
  iUser: 2,
  Name: 'Maximiliane-Hélène von der Längsten Namenshausen',
  Rating: 92.5,
  TastingDate: '2024-01-05',
  TastingNotes: 'Dark cherry, cedar and a little smoke. '.repeat(12),
  Wine: LONG_NAME,
  Vintage: 1001,
  Helpful: true,
  Votes: 12,
  Comments: 3,
  AllowComments: true,
} as WineReview;

const purchase = {
  ObjectType: 'Purchase',
  TransactDate: '2024-01-05T08:04:00',
  iWine: 5,
  iUser: 2,
  Vintage: 2015,
  Wine: LONG_NAME,
  Locale: 'France, Languedoc-Roussillon, Côtes du Roussillon, Côtes du Roussillon-Villages Tautavel',
  user: { iUser: 2, Name: 'Ada Verne' },
} as ActivityFeedItem;

export const Members: StoryObj = {
  render: () => (
    <Page>
      <Section title="Notes">
        <ReviewCard actionText="posted a review" isWineInCellar note={note} wineId={5} />
        <ReviewCard isAuthor note={{ ...note, iNote: 2, Rating: 0, TastingNotes: '', Helpful: false }} wineId={5} />
      </Section>
      <Section title="Purchases">
        <WineStorageBlock storageAction={purchase} />
      </Section>
    </Page>
  ),
};

const bottle = {
  iBottle: 1,
  bottleState: BottleState.IN_MY_CELLAR,
  barcode: '0000000123',
  size: '750ml',
  location: 'Off-site storage at the harbour',
  bin: 'Rack 12, row 4, position 17',
  purchaseDate: '2024-01-05',
};

export const Bottles: StoryObj = {
  render: () => (
    <Page>
      <Section title="Selectable bottles">
        <BottleListItem bottle={{ ...bottle, bottleNote: 'Signed by the winemaker' }} onSelect={ignorePress} selected />
        <BottleListItem bottle={{ ...bottle, bottleState: BottleState.PENDING }} onSelect={ignorePress} />
        <BottleListItem bottle={bottle} onSelect={ignorePress} shouldShowBottleStateInfo />
      </Section>
    </Page>
  ),
};

export const Matches: StoryObj = {
  render: () => (
    <Page>
      <Section title="Match score">
        <MatchSummary label={LONG_NAME} score={74} />
        <MatchSummary label="2015 Quill Red" score={99} />
        <MatchSummary label="2015 Quill Red" score={100} />
      </Section>
      <Section title="Bulk editing">
        <BulkActionWineCard bottleInfo="3 Bottles (750ml)" isEditing isSelectable isSelected title={LONG_NAME} />
        <BulkActionWineCard isEditing isSelectable loading title="Loading" />
        <BulkActionWineCard isEditing title="Not selectable" />
      </Section>
    </Page>
  ),
};
