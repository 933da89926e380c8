import { View } from 'react-native';

import { Card } from '@/design-system/cards/Card';
import { useDisableButtons } from '@/design-system/forms/disabledButtons';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { Text, type TextProps } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import type { WineCardFields } from '@/widgets/wine/cards/getWineCardFields';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { WaitingCard } from '@/widgets/wine/cards/WaitingCard';
import { WineImage } from '@/widgets/wine/identity/WineImage';

type FormWineCardProps = {
  card: WineCardFields;
  sizeSummaryString?: string;
  locationSummaryString?: string;
};

export function FormWineCard({ card, sizeSummaryString, locationSummaryString }: FormWineCardProps) {
  const styles = getStyles(useCustomTheme());
  const isTabletLandscape = useIsTabletLandscape();
  const { loadState, imageUri, wineName, vintage } = card;
  useDisableButtons(!!loadState);
  return (
    <Card style={[styles.card, isTabletLandscape && styles.wideCard]}>
      {loadState ? (
        <WaitingCard {...loadState} height={styles.image.height} />
      ) : (
        <>
          <WineImage style={styles.image} uri={imageUri} />
          <View style={styles.texts}>
            <Text numberOfLines={2} variant="titleSmall">
              {getWineTitle(wineName, vintage)}
            </Text>
            <Summary
              icon="CheckCircle"
              lineBreakStrategyIOS="none"
              text={sizeSummaryString}
              textBreakStrategy="simple"
            />
            <Summary icon="WineBin" text={locationSummaryString} textBreakStrategy="balanced" />
          </View>
        </>
      )}
    </Card>
  );
}

type SummaryProps = Pick<TextProps, 'textBreakStrategy' | 'lineBreakStrategyIOS'> & { icon: string; text?: string };

function Summary({ icon, text, ...lineBreaks }: SummaryProps) {
  const styles = getStyles(useCustomTheme());
  if (!text) return null;
  return (
    <View style={styles.summary}>
      <QuorvelIcon name={icon} size={12} />
      <Text {...lineBreaks} style={styles.shrinking} variant="bodySmall">
        {text}
      </Text>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  card: {
    backgroundColor: colors.white,
    borderTopWidth: 0,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    maxWidth: '100%',
    paddingLeft: spacing.large,
    paddingRight: spacing.baseAndAHalf,
    paddingVertical: spacing.baseAndAHalf,
  },
  wideCard: {
    borderTopWidth: spacing.hairline,
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
    paddingLeft: spacing.larger,
    paddingRight: spacing.large,
    paddingVertical: spacing.large,
  },
  image: { height: 80, width: 60 },
  texts: { alignItems: 'flex-start', flexShrink: 1, gap: spacing.smaller },
  summary: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller, marginRight: spacing.base },
  shrinking: { flexShrink: 1 },
}));
