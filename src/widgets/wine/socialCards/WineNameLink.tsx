import { FormattedMessage } from 'react-intl';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, ENTITY, EVENTS } from '@/constants/analytics';
import type { ActivityPost } from '@/constants/activity';
import { Badge } from '@/design-system/avatars/Badge';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';
import { defineMessages } from '@/utils/defineMessages';

import type { WineCardFields } from '../cards/getWineCardFields';
import { getWineTitle } from '../cards/getWineTitle';
import { WineTraits } from '../cards/WineTraits';
import { WineImage } from '../identity/WineImage';

const messages = defineMessages({ inCellar: { id: 'g9nTE0Aw', defaultMessage: 'In Cellar' } });

type WineNameLinkProps = Omit<WineCardFields, 'imageUri' | 'reviewCount' | 'wineName'> & {
  name?: string;
  wineId?: number;
  wineImageUrl?: string;
  /** The wine's whole origin as one text. Replaces colour, grape and the parts of the origin. */
  locale?: string;
  /** The kind of card around it. */
  variant?: ActivityPost;
  onPressOverride?: () => void;
  shouldUseNavigationPush?: boolean;
  isWineInCellar?: boolean;
};

export function WineNameLink({
  name = '',
  vintage,
  wineId,
  wineImageUrl,
  locale,
  variant,
  onPressOverride,
  shouldUseNavigationPush,
  isWineInCellar,
  ...traits
}: WineNameLinkProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { track } = useMixpanel();
  const readRoute = useReadRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  if (!name) return null;

  const openWine = () => {
    if (!wineId) return;
    track(EVENTS.PRESS_WINE_NAME_LINK, {
      action: ACTIONS.PRESS,
      entity: ENTITY.WINE_NAME_LINK,
      screen_name: readRoute().pathName,
      iWine: wineId,
      label: name,
      variant,
    });
    navigateToWineDetails({ iWine: wineId, shouldPush: shouldUseNavigationPush });
  };

  return (
    <DebouncedPressable onPress={onPressOverride ?? openWine} style={styles.row}>
      <WineImage style={styles.image} uri={wineImageUrl} />
      <View style={styles.column}>
        <Text variant="titleSmall">{getWineTitle(name, vintage)}</Text>
        {locale === undefined ? (
          <View style={styles.place}>
            <WineTraits {...traits} />
          </View>
        ) : (
          <Text color={theme.colors.gray[500]} variant="bodySmall">
            {locale}
          </Text>
        )}
        {isWineInCellar && (
          <Badge style={styles.badge}>
            <Text color={theme.colors.primary} variant="bodySmall">
              <FormattedMessage {...messages.inCellar} />
            </Text>
          </Badge>
        )}
      </View>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.baseAndAHalf },
  image: { height: 60, width: 43 },
  column: { flex: 1, gap: spacing.smaller },
  place: { columnGap: spacing.base, flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.smaller },
  badge: { alignSelf: 'flex-start' },
}));
