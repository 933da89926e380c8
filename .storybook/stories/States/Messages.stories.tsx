import type { Meta, StoryObj } from '@storybook/react-native';

import { Banner } from '@/design-system/callouts/Banner';
import { Callout, type CalloutProps } from '@/design-system/callouts/Callout';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { HeroCard } from '@/design-system/callouts/HeroCard';
import { HeroButtons } from '@/design-system/dialogs/HeroButtons';
import { XButton } from '@/design-system/pressables/XButton';
import { Bold } from '@/design-system/text/Bold';
import { Text } from '@/design-system/text/Text';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Messages' };

export default meta;

const variants: NonNullable<CalloutProps['variant']>[] = [
  'default',
  'primary',
  'error',
  'info',
  'success',
  'muted',
  'transparent',
];

const ignorePress = () => {};

export const Messages: StoryObj = {
  render: () => (
    <Page>
      <Section title="Callouts">
        {variants.map((variant) => (
          <Callout key={variant} variant={variant}>
            Three bottles of this wine are at their best now.
          </Callout>
        ))}
        <Callout onPress={ignorePress} variant="primary">
          Can be <Bold variant="bodySmall">pressed</Bold>, and runs on over more than one line on a phone.
        </Callout>
        <Callout icon={null} primaryAction={<XButton onPress={ignorePress} />} variant="info">
          Can be dismissed
        </Callout>
      </Section>
      <Section title="Banners">
        <Banner visible>
          <Text>Default</Text>
        </Banner>
        <Banner onPress={ignorePress} variant="warning" visible>
          <Text>Warning that can be pressed</Text>
        </Banner>
      </Section>
      <Section title="Hero card">
        <HeroCard
          buttons={<HeroButtons buttons={[{ label: 'Add Your Review', onPress: ignorePress }]} />}
          message="Tell others how this wine tasted."
          title="Leave a Review"
        />
      </Section>
      <Section title="Empty screen">
        <EmptyScreen
          buttons={<EmptyScreenButton label="Try Again" onPress={ignorePress} />}
          message="The bottles you drink will show up here."
          title="Nothing consumed yet"
        />
      </Section>
      <Section title="Side by side">
        <HeroButtons
          horizontalButtons={[
            { icon: 'ThumbsUp', label: 'Like it', onPress: ignorePress },
            { icon: 'ThumbsDown', isLoading: true, label: 'Not so much', onPress: ignorePress },
          ]}
        />
      </Section>
    </Page>
  ),
};
