import { View } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, ENTITY, EVENTS } from '@/constants/analytics';
import { Button } from '@/design-system/buttons/Button';
import { Card } from '@/design-system/cards/Card';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { IconButton } from '@/design-system/pressables/IconButton';
import { Text } from '@/design-system/text/Text';
import { useMaxLines } from '@/design-system/text/useMaxLines';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { LabelThumbnail } from '@/widgets/wine/identity/LabelThumbnail';

/** In characters. Longer texts are likely to need a second line. */
const MAX_LINE_LENGTH = 40;

const SELECT = 'Select bottle';

type ScopeActionSearchWineCardProps = {
  /** File name. */
  labelImage?: string;
  title: string;
  description: string;
  secondaryDescription?: string;
  /** Name in the icon font. */
  secondaryDescriptionIcon?: string;
  /** Number of queued bottles. */
  countDisplay?: number;
  onPressAction: () => void;
  analyticsMeta?: AnalyticsMeta;
};

export function ScopeActionSearchWineCard({
  labelImage,
  title,
  description,
  secondaryDescription,
  secondaryDescriptionIcon = 'WineBin',
  countDisplay,
  onPressAction,
  analyticsMeta,
}: ScopeActionSearchWineCardProps) {
  const styles = getStyles(useCustomTheme());
  const { track } = useMixpanel();

  const press = () => {
    track(EVENTS.PRESS_ITEM_CARD, {
      ...analyticsMeta,
      action: ACTIONS.PRESS,
      entity: ENTITY.ITEM_CARD,
      label: title,
    });
    onPressAction();
  };

  return (
    <Card onPress={press} opacityEffect={false}>
      <View style={styles.row}>
        <LabelThumbnail fileName={labelImage} style={styles.image} />
        <View style={styles.column}>
          <Text numberOfLines={10} variant="titleSmall">
            {title}
          </Text>
          <Line icon="CheckCircle">{description}</Line>
          {!!secondaryDescription && <Line icon={secondaryDescriptionIcon}>{secondaryDescription}</Line>}
        </View>
        {countDisplay ? (
          <Button accessibilityHint={SELECT} compact label={String(countDisplay)} onPress={press} size="md" />
        ) : (
          <IconButton
            accessibilityHint={title}
            accessibilityLabel={SELECT}
            contained
            name="CaretRight"
            onPress={press}
            size={26}
          />
        )}
      </View>
    </Card>
  );
}

function Line({ icon, children }: { icon: string; children: string }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { black } = theme.colors;
  const numberOfLines = useMaxLines();
  const isLong = children.length > MAX_LINE_LENGTH || children.includes('\n');
  return (
    <View style={[styles.line, isLong && styles.fromTop]}>
      <QuorvelIcon accessibilityElementsHidden color={black} name={icon} size={16} />
      <Text color={black} numberOfLines={numberOfLines} style={styles.text} variant="bodySmall">
        {children}
      </Text>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.baseAndAHalf },
  image: { height: 80, width: 60 },
  column: { flex: 1, gap: spacing.smaller },
  line: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller },
  fromTop: { alignItems: 'flex-start' },
  text: { flex: 1 },
}));
