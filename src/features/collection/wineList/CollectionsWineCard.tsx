import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { testCollectionWine, testWineActionMenu } from '@/constants/testIds';
import { Card } from '@/design-system/cards/Card';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { selectScope } from '@/store/collection/cellarSelectors';
import { mapCellarBottleToBottle } from '@/store/collection/model/bottles/mapBottles';
import type { CollectionScope } from '@/store/collection/model/scopes';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';
import type { DisplayPreferences } from '@/store/preferences/preferencesState';
import { useAppSelector } from '@/store/store';
import { formatVintage } from '@/utils/texts/formatVintage';
import { WineColorVarietal } from '@/widgets/wine/identity/ColorType';
import { LabelThumbnail } from '@/widgets/wine/identity/LabelThumbnail';
import { WineLocationInfo } from '@/widgets/wine/identity/WineLocationInfo';

import { WineCardActionMenu } from '../wineMenu/WineCardActionMenu';
import { BottlesData } from './BottlesData';
import { cleanWine } from './cleanWine';
import { WineDetailData } from './WineDetailData';

const MENU_WIDTH = 32;

/** State of the bottles that the menu relocates. Purchased ones may be in any state: the first one's is used. */
const MENU_BOTTLE_STATES: Partial<Record<CollectionScope, BottleState>> = {
  cellar: BottleState.IN_MY_CELLAR,
  drinkability: BottleState.IN_MY_CELLAR,
  pending: BottleState.PENDING,
  consumed: BottleState.CONSUMED,
};

export type ViewMode = DisplayPreferences['collectionViewMode'];

type CollectionsWineCardProps = { wine: CollectionWine; viewMode: ViewMode; style?: StyleProp<ViewStyle> };

export function CollectionsWineCard({ wine, viewMode, style }: CollectionsWineCardProps) {
  const styles = getStyles(useCustomTheme());
  const scope = useAppSelector(selectScope);
  const { track } = useMixpanel();
  const { navigateToWineDetails } = useNavigateToWineDetails();

  const { iWine, bottles } = wine;
  const shown = cleanWine(wine);
  const title = `${formatVintage(shown.vintage)} ${shown.name ?? ''}`.trim();
  const isComfortable = viewMode === 'default';
  const hasBottleIn = (state: BottleState) => bottles.some(({ bottleState }) => bottleState === state);

  const openWine = () => {
    track(EVENTS.PRESS_WINE_CARD, {
      category: CATEGORIES.MY_WINES,
      action: ACTIONS.PRESS,
      screen_name: ROUTES.CELLAR_SCOPE,
      label: title,
      iWine,
    });
    navigateToWineDetails({ iWine });
  };

  return (
    <Card onPress={openWine} style={[cardStyles.collectionCardPadding, style]} testID={testCollectionWine(iWine)}>
      <View style={styles.row}>
        {isComfortable && <LabelThumbnail fileName={shown.labelImage} />}
        <View style={styles.column}>
          <Text style={styles.title} variant="titleSmall">
            {title}
          </Text>
          <View style={styles.identity}>
            <WineColorVarietal Color={shown.color} Varietal={shown.variety} />
            <WineLocationInfo
              Appellation={shown.appellation}
              Country={shown.country}
              Region={shown.region}
              SubRegion={shown.subRegion}
            />
          </View>
          {isComfortable && <WineDetailData scope={scope} wine={shown} />}
          <WineCardActionMenu
            accessibilityHint={`open menu for ${title}`}
            bottleState={MENU_BOTTLE_STATES[scope] ?? (shown.bottleState as BottleState | undefined)}
            hasInCellarBottles={hasBottleIn(BottleState.IN_MY_CELLAR)}
            hasPendingBottles={hasBottleIn(BottleState.PENDING)}
            testID={testWineActionMenu(iWine)}
            wineId={iWine}
          />
        </View>
      </View>
      <BottlesData
        bottles={bottles.map(mapCellarBottleToBottle)}
        scope={scope}
        showNote={isComfortable}
        showSeparator={isComfortable}
      />
    </Card>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { flexDirection: 'row', gap: spacing.baseAndAHalf },
  column: { flex: 1, gap: spacing.smaller },
  title: { marginRight: MENU_WIDTH },
  identity: {
    columnGap: spacing.base,
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: spacing.smallest,
  },
}));
