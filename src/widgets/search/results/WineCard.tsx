import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Card } from '@/design-system/cards/Card';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { WineColorVarietal } from '@/widgets/wine/identity/ColorType';
import { WineImage } from '@/widgets/wine/identity/WineImage';
import { WineLocationInfo } from '@/widgets/wine/identity/WineLocationInfo';

type WineCardProps = {
  title: string;
  labelImage?: string;
  captionText?: string;
  Color?: string;
  Varietal?: string;
  MasterVarietal?: string;
  Country?: string;
  Region?: string;
  SubRegion?: string;
  Appellation?: string;
  /** The community's score. */
  score?: number | string;
  footer?: ReactNode;
  /** A button beside the wine that does the same as a press on the card. */
  action?: ReactNode;
  onPress?: () => void;
  imageStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A search result, with a picture that is large enough to recognise the label. */
export function WineCard({
  title,
  labelImage,
  captionText,
  Color,
  Varietal,
  MasterVarietal,
  Country,
  Region,
  SubRegion,
  Appellation,
  score,
  footer,
  action,
  onPress,
  imageStyle,
  style,
  testID,
}: WineCardProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <Card onPress={onPress} opacityEffect={false} style={style} testID={testID}>
      <View style={styles.row}>
        <WineImage score={score} style={[styles.image, imageStyle]} uri={labelImage || undefined} />
        <View style={styles.column}>
          {!!captionText && (
            <Text style={styles.caption} variant="bodyXS" weight="bold">
              {captionText}
            </Text>
          )}
          <Text numberOfLines={10} variant="titleSmall">
            {title}
          </Text>
          <WineColorVarietal Color={Color} MasterVarietal={MasterVarietal} Varietal={Varietal} />
          <WineLocationInfo Appellation={Appellation} Country={Country} Region={Region} SubRegion={SubRegion} />
        </View>
        {!!action && <View style={styles.action}>{action}</View>}
      </View>
      {!!footer && <View style={styles.footer}>{footer}</View>}
    </Card>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: { flexDirection: 'row', gap: spacing.baseAndAHalf },
  image: { height: 128, width: 96 },
  column: { flex: 1, gap: spacing.smaller },
  caption: { textTransform: 'uppercase' },
  action: { alignSelf: 'center' },
  footer: {
    borderTopColor: colors.gray[200],
    borderTopWidth: spacing.hairline,
    flexDirection: 'row',
    marginTop: spacing.base,
    paddingTop: spacing.baseAndAHalf,
  },
}));
