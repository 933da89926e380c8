import type { DiscoveryItem } from '@/api/records/discovery';
import { ORIENTATION, Tile } from '@/design-system/cards/Tile';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { WineColorVarietal } from '@/widgets/wine/identity/ColorType';
import { WineImage } from '@/widgets/wine/identity/WineImage';
import { WineLocationInfo } from '@/widgets/wine/identity/WineLocationInfo';

const HINT = 'go to wine details';

type WineTileProps = Pick<DiscoveryItem, 'Color' | 'Varietal' | 'Country' | 'Region' | 'SubRegion' | 'Appellation'> & {
  labelImage?: string;
  title: string;
  /** Community score. */
  score?: number;
  onPress: () => void;
};

export function WineTile({ labelImage, title, score, Color, Varietal, onPress, ...place }: WineTileProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <DebouncedPressable accessibilityHint={HINT} onPress={onPress} opacityEffect={false} style={styles.pressable}>
      <Tile orientation={ORIENTATION.VERTICAL} style={styles.tile}>
        <WineImage score={score} style={styles.image} uri={labelImage} />
        <Text numberOfLines={3} variant="titleSmall" weight="semibold">
          {title}
        </Text>
        <WineColorVarietal Color={Color} Varietal={Varietal} />
        <WineLocationInfo {...place} depth={2} />
      </Tile>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ spacing }) => ({
  pressable: { flexGrow: 1 },
  tile: { gap: spacing.smaller },
  image: { height: 176, marginBottom: spacing.smaller, width: 182 },
}));
