import { useIntl, type MessageDescriptor } from 'react-intl';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Screen } from '@/analytics/Screen';
import type { Wine } from '@/api/records/wine';
import { CATEGORIES, ENTITY } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { Card } from '@/design-system/cards/Card';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { getIsTabletDevice } from '@/platform/deviceType';
import { defineMessages } from '@/utils/defineMessages';
import { formatVintage } from '@/utils/texts/formatVintage';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { SectionHeading } from '../SectionHeading';

const messages = defineMessages({
  producer: { defaultMessage: 'Producer', id: 'SmAakwYr' },
  producerDescription: { defaultMessage: 'Information about the winery for this wine.', id: '6NmrsYSL' },
  definition: { defaultMessage: 'Wine Definition', id: '6qGcBLWe' },
  definitionDescription: { defaultMessage: 'The variety, color and type for this wine.', id: '9wKIUqcH' },
  region: { defaultMessage: 'Region', id: 'lnaWo/vC' },
  regionDescription: { defaultMessage: 'The growing region for this wine.', id: 'VJrJ68uR' },
  variety: { defaultMessage: 'Variety', id: 'bzAlKnfB' },
  type: { defaultMessage: 'Type', id: '+U6ozcnv' },
  vintage: { defaultMessage: 'Vintage', id: '0hWrM1Ct' },
  country: { defaultMessage: 'Country', id: 'vONi+OMg' },
  subRegion: { defaultMessage: 'Sub Region', id: '7Vz1hXtO' },
  appellation: { defaultMessage: 'Appellation', id: 'JsV04Jsn' },
});

type Item = [label: MessageDescriptor, value?: string];

type Facts = { icon: string; title: MessageDescriptor; description: MessageDescriptor; items: Item[] };

const getCards = (wine?: Wine): Facts[] => [
  {
    icon: 'Signpost',
    title: messages.producer,
    description: messages.producerDescription,
    items: [[messages.producer, wine?.Producer]],
  },
  {
    icon: 'Plant',
    title: messages.definition,
    description: messages.definitionDescription,
    items: [
      [messages.variety, wine?.Varietal],
      [messages.type, wine?.Type],
      [messages.vintage, formatVintage(wine?.Vintage)],
    ],
  },
  {
    icon: 'GlobeHemisphereWest',
    title: messages.region,
    description: messages.regionDescription,
    items: [
      [messages.country, wine?.Country],
      [messages.region, wine?.Region],
      [messages.subRegion, wine?.SubRegion],
      [messages.appellation, wine?.Appellation],
    ],
  },
];

type FactsCardProps = Facts & { isFirst: boolean; isLast: boolean };

function FactsCard({ icon, title, description, items, isFirst, isLast }: FactsCardProps) {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  return (
    <Card style={[!isTablet && isFirst && styles.first, !isTablet && isLast && styles.last]}>
      <SectionHeading description={formatMessage(description)} icon={icon} title={formatMessage(title)} />
      {items
        .filter(([, value]) => value)
        .map(([label, value], index) => (
          <View key={label.id} style={[styles.item, index > 0 && styles.rule]}>
            <Text color={gray[500]} variant="buttonSmall">
              {formatMessage(label)}
            </Text>
            <Text color={gray[900]}>{value}</Text>
          </View>
        ))}
    </Card>
  );
}

function AboutWine({ wineId }: { wineId: number }) {
  const styles = getStyles(useCustomTheme());
  const { bottom } = useSafeAreaInsets();
  const { wine, ...fetch } = useWine({ iWine: wineId });
  const cards = getCards(wine);
  return (
    <Screen
      analyticsMeta={{
        iWine: wineId,
        entity: ENTITY.SCREEN,
        category: CATEGORIES.WINE_DETAILS,
        label: ['About:', wine?.Vintage, wine?.Wine].filter(Boolean).join(' '),
      }}
      route={ROUTES.ABOUT_THIS_WINE}
    >
      {!wine ? (
        <WinePlaceholder {...fetch} />
      ) : (
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
          style={styles.screen}
          // It contains nothing to focus, so it must be focusable itself for the keyboard to scroll it.
          tabIndex={0}
        >
          {cards.map((card, index) => (
            <FactsCard key={card.icon} {...card} isFirst={index === 0} isLast={index === cards.length - 1} />
          ))}
        </ScrollView>
      )}
    </Screen>
  );
}

export const AboutThisWine = withRouteParams({ wineId: integer }, ({ wineId }) => (
  <AboutWine key={wineId} wineId={wineId} />
));

const isTablet = getIsTabletDevice();

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: isTablet ? colors.background : colors.white },
  content: {
    backgroundColor: colors.background,
    gap: isTablet ? spacing.base : spacing.smaller,
    ...(isTablet && { paddingTop: spacing.large }),
  },
  first: { borderTopWidth: 0 },
  last: { borderBottomWidth: 0 },
  item: { gap: spacing.smaller, paddingVertical: spacing.baseAndAHalf },
  rule: { borderTopColor: colors.gray[200], borderTopWidth: spacing.hairline },
}));
