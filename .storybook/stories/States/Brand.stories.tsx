import type { Meta, StoryObj } from '@storybook/react-native';

import FullCircleBackground from '@/design-system/brand/FullCircleBackground';
import { LogoWithSplash } from '@/design-system/brand/LogoWithSplash';
import { MyCellarIcon } from '@/design-system/brand/MyCellarIcon';
import { QuorvelSVG } from '@/design-system/brand/QuorvelSVG';
import { LightTheme } from '@/design-system/theme/LightTheme';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Brand' };

export default meta;

const { gray } = LightTheme.colors;

export const Brand: StoryObj = {
  render: () => (
    <Page>
      <Section isRow title="Wordmark">
        <QuorvelSVG />
        <QuorvelSVG height={32} width={78} />
      </Section>
      <Section title="With its splash">
        <LogoWithSplash />
      </Section>
      <Section isRow title="Icons with a background">
        {['WineBin', 'CollectionPending', 'CollectionConsumed', 'CollectionPurchased', 'CollectionReadytoDrink'].map(
          (name) => (
            <MyCellarIcon key={name} name={name} solidBackgroundColor={gray[100]} />
          ),
        )}
        <MyCellarIcon name="CollectionNone" size={64} splashBackgroundColor={gray[100]} />
        <FullCircleBackground color={gray[100]} radius={32} />
      </Section>
    </Page>
  ),
};
