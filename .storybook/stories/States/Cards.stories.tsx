import type { Meta, StoryObj } from '@storybook/react-native';

import { Card } from '@/design-system/cards/Card';
import { CardTitle } from '@/design-system/cards/CardTitle';
import { LinkListItem } from '@/design-system/cards/LinkListItem';
import { ORIENTATION, Tile } from '@/design-system/cards/Tile';
import { TitledTile } from '@/design-system/cards/TitledTile';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { HorizontalScrollBlock } from '@/design-system/scaffolding/HorizontalScrollBlock';
import { Text } from '@/design-system/text/Text';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Cards' };

export default meta;

const ignorePress = () => {};

export const Cards: StoryObj = {
  render: () => (
    <Page>
      <Section title="Cards">
        <Card>
          <CardTitle hasOptionalText icon="Info" subtitle="Only visible to you" title="Private note" />
          <Text>Runs from edge to edge on phones.</Text>
        </Card>
        <Card isResponsive={false} onPress={ignorePress}>
          <CardTitle
            icon="Info"
            title="A pressable card, with a title that wraps onto a second line"
            withBottomBorder
          />
          <Text>Keeps its corners everywhere.</Text>
        </Card>
      </Section>
      <Section title="Link rows">
        <LinkListItem label="Friends" onPress={ignorePress} right={0} />
        <LinkListItem label="Loading" loading onPress={ignorePress} right={12} />
        <LinkListItem
          description="A description that takes more room than a phone has on one line"
          label="With a description"
          leftIcon={<QuorvelIcon name="Gear" />}
          onPress={ignorePress}
          right="12"
        />
        <LinkListItem label="Not pressable" rightIcon={<QuorvelIcon name="ArrowSquareOut" size={18} />} />
      </Section>
      <Section isRow title="Tiles">
        <Tile>
          <Tile.Caption text="Bottles" />
          <Tile.Title text="1,204" variant="titleLarge" />
        </Tile>
        <Tile onPress={ignorePress} orientation={ORIENTATION.VERTICAL}>
          <Tile.Caption text="Can be pressed" />
          <Tile.Title text="A title that needs more than the three lines it has ends in an ellipsis, however much it still has to say" />
        </Tile>
      </Section>
      <Section title="Tile as a section">
        <TitledTile caption="What is ready now, and what can wait" title="Drinkability">
          <Text>Takes the whole width.</Text>
        </TitledTile>
      </Section>
      <Section title="Scrollable tiles">
        <HorizontalScrollBlock
          data={['Cellar', 'Pending', 'Consumed', 'Purchased']}
          contentContainerStyle={{ gap: 8 }}
          keyExtractor={(title) => title}
          renderItem={({ item: title }) => (
            <Tile onPress={ignorePress} orientation={ORIENTATION.VERTICAL}>
              <Tile.Title text={title} />
            </Tile>
          )}
        />
      </Section>
    </Page>
  ),
};
