import type { Meta, StoryObj } from '@storybook/react-native';
import { StyleSheet } from 'react-native';

import { DottedLine } from '@/design-system/text/DottedLine';
import { VintageTabChartContainer } from '@/features/winePages/charts/VintageTabChart';
import { ConsumedBadge } from '@/features/winePages/details/banner/ConsumedBadge';
import { WineImagesScroller } from '@/features/winePages/details/banner/WineImagesScroller';
import { BBCodeText } from '@/widgets/members/texts/BBCodeText';
import { ReadMore } from '@/widgets/members/texts/ReadMore';
import { WineColorVarietal } from '@/widgets/wine/identity/ColorType';
import { LabelThumbnail } from '@/widgets/wine/identity/LabelThumbnail';
import { WineImage } from '@/widgets/wine/identity/WineImage';
import { WineLocationInfo } from '@/widgets/wine/identity/WineLocationInfo';
import { ProScoresText } from '@/widgets/wine/score/ProScoresText';
import { ScoreBadge } from '@/widgets/wine/score/ScoreBadge';

import { inApp } from '../../decorators';
import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Wines', decorators: [inApp] };

export default meta;

const place = {
  Country: 'France',
  Region: 'Languedoc-Roussillon',
  SubRegion: 'Côtes du Roussillon',
  Appellation: 'Côtes du Roussillon-Villages Tautavel',
};

const withoutPhotos = Array.from({ length: 8 }, (_, index) => ({ LabelId: index + 1, ImageUrl: '' }));

export const Identity: StoryObj = {
  render: () => (
    <Page>
      <Section isRow title="Scores">
        <ScoreBadge icon="User" score={92.5} />
        <ScoreBadge qvBadge score={91} variant="community" />
        <ScoreBadge icon="Medal" score="(17.5/20)" variant="pro" />
        <ScoreBadge score={90} variant="selected" />
        <ScoreBadge elevated variant="community" />
        <ConsumedBadge />
        <ProScoresText scores={{ BR: 95, VJ: '17.5/20' }} />
      </Section>
      <Section title="Grapes">
        <WineColorVarietal Color="Rosé" MasterVarietal="Grenache" Varietal="Grenache" />
        <WineColorVarietal
          Color="Red"
          MasterVarietal="Red Rhône Blend"
          Varietal="Grenache, Carignan, Syrah, Mourvèdre and what else grew on the slope"
        />
        <WineColorVarietal Varietal="Colour unknown" />
      </Section>
      <Section title="Places">
        <WineLocationInfo {...place} />
        <WineLocationInfo {...place} depth={3} />
        <WineLocationInfo Appellation="Unknown" Country="Unknown" Region="Tuscany" />
      </Section>
      <Section isRow title="Labels">
        <WineImage style={styles.label} />
        <WineImage score={93.4} style={styles.label} />
        <LabelThumbnail />
        <WineImagesScroller images={withoutPhotos} style={styles.label} />
      </Section>
    </Page>
  ),
};

const note =
  '[b]Opened two hours ahead.[/b] Dark cherry, cedar &amp; a little smoke, then [i]violets[/i] that were not there ' +
  'before. The tannins have come round since the last bottle, and the finish goes on for longer than the dinner did. ' +
  'More on [url=https://vines.example]the slope it grows on[/url].';

export const Texts: StoryObj = {
  render: () => (
    <Page>
      <Section title="Lines that wrap between their parts">
        <DottedLine text="3 Bottles · 750ml · Off-site storage at the harbour · Rack 12, row 4, position 17" />
        <DottedLine dot="•" text="2.5K Collection • 12 Reviews" />
      </Section>
      <Section title="Formatted text">
        <BBCodeText>{`${note} [list]For next time:[*]decant it[*]a cooler room[/list]`}</BBCodeText>
      </Section>
      <Section title="Truncated text">
        <ReadMore numberOfLines={2}>{note}</ReadMore>
      </Section>
      <Section title="Short text">
        <ReadMore numberOfLines={2}>A short note.</ReadMore>
      </Section>
    </Page>
  ),
};

const vintages = [
  { Vintage: 1001, CScore: 89 },
  { Vintage: 2014, CScore: 88.2 },
  { Vintage: 2015, CScore: 93.7 },
  { Vintage: 2016 },
  { Vintage: 2018, CScore: 91 },
].map((vintage) => ({ ...vintage, iWine: vintage.Vintage }));

export const Vintages: StoryObj = {
  render: () => (
    <Page>
      <Section title="Among other vintages">
        <VintageTabChartContainer containerStyles={styles.chart} vintages={vintages} wineId={2015} />
      </Section>
      <Section title="Without a vintage">
        <VintageTabChartContainer containerStyles={styles.chart} vintages={vintages} wineId={1001} />
      </Section>
      <Section title="Two vintages">
        <VintageTabChartContainer containerStyles={styles.chart} vintages={vintages.slice(1, 3)} wineId={2014} />
      </Section>
    </Page>
  ),
};

const styles = StyleSheet.create({
  label: { height: 128, width: 96 },
  // The page already has margins.
  chart: { marginHorizontal: 0 },
});
